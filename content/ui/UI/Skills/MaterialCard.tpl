{ "name": "MaterialCard", "rect": { "size": [1128, 272] },
  "components": [
    { "type": "SkillMaterialCard", "layoutElement": "." }, { "type": "LayoutElement", "preferredHeight": 272 }, { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false },
    { "type": "HorizontalLayout", "padding": [8, 14, 0, 8], "controlsWidth": true, "controlsHeight": true, "expandsHeight": true } ],
  "children": [
    { "name": "picture", "rect": { "size": [368, 250] }, "components": [ { "type": "LayoutElement", "preferredWidth": 368 }, { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#F3E2C5", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "sample", "anchor": "stretch", "margins": [-12, 0, -12, 0] } ] },
    { "name": "Details", "rect": { "size": [752, 250] }, "components": [ { "type": "LayoutElement", "flexibleWidth": 1 } ],
      "children": [
        { "use": "UI/Kit/Label", "name": "nameText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [-84, -8], "size": [-232, 56], "fontSize": 46, "font": "Quicksand Heavy", "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "levelText", "anchor": "topRight", "at": [-112, -36], "size": [176, 48], "fontSize": 34, "style": "GreyText", "align": "MiddleRight" },
        { "name": "open", "rect": { "anchor": "topLeft", "pivot": [0, 1], "at": [32, -100], "size": [700, 120] },
          "components": [ { "type": "HorizontalLayout", "spacing": 20, "alignment": "Left" } ],
          "children": [ { "use": "UI/SwatchSlotButton", "name": "slot", "size": [116, 116] } ] },
        { "name": "colorOptions", "active": false, "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [4, 6], "size": [-40, 116] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
          "children": [
            { "name": "Colors", "rect": { "anchor": "stretch", "margins": [16, 0, 16, 0] }, "components": [ { "type": "HorizontalLayout", "spacing": 14, "alignment": "Left" } ],
              "children": [ { "use": "UI/SwatchColorButton", "name": "color" } ] },
            { "use": "UI/Kit/Label", "name": "noColors", "active": false, "anchor": "right", "at": [-148, 0], "size": [272, 96], "fontSize": 28, "style": "GreyText", "text": "New colors come with levels and from crates.", "key": "swatch_missing_color_description" } ] },
        { "name": "lockedOverlay", "active": false, "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [4, 2], "size": [-56, 48] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Lock", "anchor": "left", "at": [24, 2], "size": [52, 52], "sprite": "UI/Sprites/HUD/lock" },
            { "use": "UI/Kit/Bar", "name": "experience", "anchor": "stretchMiddle", "at": [32, 0], "size": [-72, 44] } ] } ] } ] }
