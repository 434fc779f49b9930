{ "name": "MaterialCard", "rect": { "size": [1128, 272] },
  "components": [
    { "type": "SkillMaterialCard", "layoutElement": "." }, { "type": "LayoutElement", "preferredHeight": 272 }, { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false },
    { "type": "HorizontalLayout", "padding": [8, 14, 0, 8], "controlsWidth": true, "controlsHeight": true } ],
  "children": [
    { "name": "picture", "rect": { "size": [368, 250] }, "components": [ { "type": "LayoutElement", "preferredWidth": 368, "preferredHeight": 250 }, { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#F3E2C5", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "sample", "anchor": "stretch" } ] },
    { "name": "Details", "rect": { "size": [752, 250] }, "components": [ { "type": "LayoutElement", "flexibleWidth": 1, "flexibleHeight": 1 } ],
      "children": [
        { "use": "UI/Kit/Label", "name": "nameText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [-84, -2], "size": [-232, 54], "fontSize": 44, "font": "Quicksand Heavy", "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "levelText", "anchor": "topRight", "at": [-112, -28], "size": [176, 44], "fontSize": 34, "style": "GreyText", "align": "MiddleRight" },
        { "name": "open", "rect": { "anchor": "topLeft", "pivot": [0, 1], "at": [32, -100], "size": [700, 120] },
          "components": [ { "type": "HorizontalLayout", "spacing": 20, "alignment": "Left" } ],
          "children": [ { "use": "UI/SwatchSlotButton", "name": "slot", "size": [116, 116] } ] },
        { "name": "colorOptions", "active": false, "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [4, 6], "size": [-40, 148] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false }, { "type": "VerticalLayout", "padding": [20, 0, 20, 0], "alignment": "Center", "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
          "children": [
            { "name": "Colors", "rect": { "size": [672, 92] }, "components": [ { "type": "LayoutElement", "preferredHeight": 92 }, { "type": "HorizontalLayout", "spacing": 16, "alignment": "Left" } ],
              "children": [ { "use": "UI/SwatchColorButton", "name": "color" } ] },
            { "use": "UI/Kit/Label", "name": "noColors", "active": false, "size": [672, 40], "fontSize": 28, "style": "GreyText", "align": "MiddleLeft", "text": "New colors come with levels and from crates.", "key": "swatch_missing_color_description", "components": [ { "type": "LayoutElement", "preferredHeight": 40 } ] } ] },
        { "name": "lockedOverlay", "active": false, "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [4, 10], "size": [-56, 40] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Lock", "anchor": "left", "at": [24, 2], "size": [50, 50], "sprite": "UI/Sprites/HUD/lock" },
            { "use": "UI/Kit/Bar", "name": "experience", "anchor": "stretchMiddle", "at": [32, 0], "size": [-72, 40] } ] } ] } ] }
