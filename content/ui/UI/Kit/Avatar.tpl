{ "name": "Avatar", "rect": { "size": [128, 128] },
  "components": [ { "type": "AvatarSelectButtonUIScript", "avatar": "Face/Avatar" } ],
  "children": [
    { "name": "SelectedBackground", "active": false, "rect": { "anchor": "stretch", "margins": [-12, -12, -12, -12] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/glow_gold", "raycastTarget": false } ] },
    { "name": "Face", "rect": { "anchor": [0.05, 0.05, 0.95, 0.95], "size": [0, 0] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#BFE3F2" }, { "type": "Mask", "shape": "Image" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Avatar", "anchor": "stretch", "sprite": "UI/Sprites/HUD/question" } ] },
    { "name": "Ring", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ring_thin", "raycastTarget": false } ] },
    { "name": "SelectedBorder", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ring_thin", "color": "#F5B83D", "raycastTarget": false } ] } ] }
