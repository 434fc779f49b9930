{ "name": "FaceCard", "rect": { "size": [266, 250] },
  "components": [ { "type": "AvatarSelectButtonUIScript", "avatar": "Face/Avatar", "ground": "Face", "pose": "table_" } ],
  "children": [
    { "name": "Rim", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ] },
    { "name": "Face", "rect": { "anchor": "stretch", "margins": [8, 8, 8, 12] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Glow", "size": [300, 300], "sprite": "UI/Sprites/UI/glow", "color": "#FFFFFF90" },
        { "use": "UI/Kit/Image", "name": "Avatar", "anchor": "bottom", "pivot": [0.5, 0], "at": [0, -14], "size": [244, 244] } ] },
    { "name": "SelectedBorder", "active": false, "rect": { "anchor": "stretch", "margins": [-8, -8, -8, -8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/frame_gold", "raycastTarget": false } ] } ] }
