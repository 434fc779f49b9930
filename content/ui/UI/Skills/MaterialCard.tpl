{ "name": "MaterialCard", "rect": { "size": [1488, 440] },
  "components": [ "SkillMaterialCard", { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
  "children": [
    { "name": "picture", "rect": { "anchor": "stretch", "margins": [8, 14, 8, 8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFE0A0", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Glow", "anchor": "left", "at": [344, 0], "size": [900, 900], "sprite": "UI/Sprites/UI/glow" },
        { "use": "UI/Kit/Image", "name": "sample", "anchor": "stretchLeft", "pivot": [0, 0.5], "size": [688, 0] } ] },
    { "name": "paintedRoom", "active": false, "rect": { "anchor": "stretch", "margins": [8, 14, 8, 8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "paintedWall", "anchor": "stretch", "components": [ { "type": "Image", "overflows": true } ] } ] },
    { "name": "Details", "rect": { "anchor": "stretch", "margins": [724, 14, 28, 8] },
      "children": [
        { "name": "Plate", "rect": { "anchor": "top", "at": [0, -60], "size": [440, 80] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/strip", "raycastTarget": false } ] },
        { "use": "UI/Kit/Label", "name": "nameText", "anchor": "top", "at": [0, -60], "size": [400, 64], "fontSize": 52, "font": "Quicksand Heavy", "style": "DarkBrownText" },
        { "name": "open", "rect": { "anchor": "stretch", "margins": [0, 124, 0, 106] },
          "components": [ "WideColumns", { "type": "GridLayout", "cellSize": [128, 188], "spacing": [18, 12], "alignment": "Center", "rows": 1 } ],
          "children": [ { "use": "UI/SwatchSlotButton", "name": "slot" } ] },
        { "name": "lockedOverlay", "active": false, "rect": { "anchor": "stretch", "margins": [0, 0, 0, 96] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Lock", "anchor": "center", "at": [0, 44], "size": [176, 176], "sprite": "UI/Sprites/Things/lock" },
            { "use": "UI/Kit/Bar", "name": "experience", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 20], "size": [-48, 64], "change": { "ProgressBarText": { "fontSize": 40 } } } ] } ] },
    { "name": "colorOptions", "active": false, "rect": { "anchor": "stretchBottom", "pivot": [0.5, 1], "at": [0, -8], "size": [36, 272] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" }, { "type": "VerticalLayout", "padding": [24, 20, 24, 12], "spacing": 8, "alignment": "Center", "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
      "children": [
        { "name": "Colors", "rect": { "size": [1420, 120] }, "components": [ { "type": "LayoutElement", "preferredHeight": 120 }, { "type": "HorizontalLayout", "spacing": 16, "alignment": "Center" } ],
          "children": [ { "use": "UI/SwatchColorButton", "name": "color", "size": [116, 116] } ] },
        { "use": "UI/Kit/Label", "name": "noColors", "active": false, "size": [1420, 44], "fontSize": 32, "style": "GreyText", "text": "New colors come with levels and from crates.", "key": "swatch_missing_color_description", "components": [ { "type": "LayoutElement", "preferredHeight": 44 } ] } ] } ] }
