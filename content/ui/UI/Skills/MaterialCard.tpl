{ "name": "MaterialCard", "rect": { "size": [1080, 200] },
  "components": [ { "type": "SkillMaterialCard", "layoutElement": "." }, { "type": "LayoutElement", "preferredHeight": 200 }, { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
  "children": [
    { "name": "Picture", "rect": { "anchor": "topLeft", "at": [104, -100], "size": [172, 172] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Image", "name": "sample", "anchor": "stretch", "margins": [2, 2, 2, 2] } ] },
    { "use": "UI/Kit/Label", "name": "nameText", "anchor": "stretchTop", "pivot": [0.5, 1], "margins": [208, 0, 220, 0], "at": [0, -18], "size": [-428, 48], "fontSize": 36, "align": "MiddleLeft" },
    { "use": "UI/Kit/Label", "name": "levelText", "anchor": "topRight", "at": [-120, -42], "size": [192, 44], "fontSize": 30, "style": "GreyText", "align": "MiddleRight" },
    { "name": "open", "rect": { "anchor": "topLeft", "pivot": [0, 1], "at": [204, -88], "size": [840, 96] },
      "components": [ { "type": "HorizontalLayout", "spacing": 16, "alignment": "Left" } ],
      "children": [ { "use": "UI/SwatchSlotButton", "name": "slot" } ] },
    { "name": "colorOptions", "active": false, "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 16], "size": [-32, 120] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
      "children": [
        { "name": "Colors", "rect": { "anchor": "stretch", "margins": [20, 0, 20, 0] }, "components": [ { "type": "HorizontalLayout", "spacing": 14, "alignment": "Left" } ],
          "children": [ { "use": "UI/SwatchColorButton", "name": "color" } ] },
        { "use": "UI/Kit/Label", "name": "noColors", "active": false, "anchor": "right", "at": [-280, 0], "size": [500, 80], "fontSize": 30, "style": "GreyText", "text": "New colors come with levels and from crates.", "key": "swatch_missing_color_description" } ] },
    { "name": "lockedOverlay", "active": false, "rect": { "anchor": "topLeft", "pivot": [0, 1], "at": [204, -92], "size": [840, 80] },
      "children": [
        { "use": "UI/Kit/Image", "name": "Lock", "anchor": "left", "at": [32, 0], "size": [56, 56], "sprite": "UI/Sprites/UI/sign_lock", "color": "#8A6B4F" },
        { "use": "UI/Kit/Bar", "name": "experience", "anchor": "left", "at": [436, 0], "size": [712, 52] } ] } ] }
