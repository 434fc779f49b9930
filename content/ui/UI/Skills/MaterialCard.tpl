{ "name": "MaterialCard", "rect": { "size": [1128, 232] },
  "components": [ { "type": "SkillMaterialCard", "layoutElement": "." }, { "type": "LayoutElement", "preferredHeight": 232 }, { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
  "children": [
    { "name": "Picture", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [8, 3], "size": [264, -22] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#F3E2C5", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "sample", "anchor": "stretch", "margins": [-40, 0, -40, 0] } ] },
    { "use": "UI/Kit/Label", "name": "nameText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [70, -20], "size": [-460, 56], "fontSize": 44, "font": "Quicksand Heavy", "align": "MiddleLeft" },
    { "use": "UI/Kit/Label", "name": "levelText", "anchor": "topRight", "at": [-116, -48], "size": [184, 48], "fontSize": 34, "style": "GreyText", "align": "MiddleRight" },
    { "name": "open", "rect": { "anchor": "topLeft", "pivot": [0, 1], "at": [300, -92], "size": [800, 120] },
      "components": [ { "type": "HorizontalLayout", "spacing": 32, "padding": [14, 0, 0, 0], "alignment": "Left" } ],
      "children": [ { "use": "UI/SwatchSlotButton", "name": "slot", "size": [112, 112] } ] },
    { "name": "colorOptions", "active": false, "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [132, 20], "size": [-312, 116] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
      "children": [
        { "name": "Colors", "rect": { "anchor": "stretch", "margins": [16, 0, 16, 0] }, "components": [ { "type": "HorizontalLayout", "spacing": 14, "alignment": "Left" } ],
          "children": [ { "use": "UI/SwatchColorButton", "name": "color" } ] },
        { "use": "UI/Kit/Label", "name": "noColors", "active": false, "anchor": "right", "at": [-200, 0], "size": [360, 80], "fontSize": 28, "style": "GreyText", "text": "New colors come with levels and from crates.", "key": "swatch_missing_color_description" } ] },
    { "name": "lockedOverlay", "active": false, "rect": { "anchor": "topLeft", "pivot": [0, 1], "at": [300, -84], "size": [800, 64] },
      "children": [
        { "use": "UI/Kit/Image", "name": "Lock", "anchor": "left", "at": [30, 2], "size": [60, 60], "sprite": "UI/Sprites/HUD/lock" },
        { "use": "UI/Kit/Bar", "name": "experience", "anchor": "stretchMiddle", "at": [38, 0], "size": [-92, 52] } ] } ] }
