{ "name": "WarGlow", "rect": { "size": [0, 0] },
  "components": [ { "type": "Animator", "controller": "UI/WarGlow", "unscaled": true } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Embers", "at": [-330, -330], "size": [1000, 620], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#FF9A3CC0" },
    { "name": "Fire", "rect": { "at": [-376, -392], "size": [0, 0] }, "children": [
      { "use": "UI/Kit/Image", "name": "Back", "pivot": [0.5, 0], "size": [500, 270], "keepsAspect": false, "sprite": "UI/Sprites/UI/blaze" },
      { "use": "UI/Kit/Image", "name": "Middle", "pivot": [0.5, 0], "size": [470, 204], "keepsAspect": false, "sprite": "UI/Sprites/UI/blaze", "color": "#FFD9B0" },
      { "use": "UI/Kit/Image", "name": "Heart", "pivot": [0.5, 0], "size": [400, 140], "keepsAspect": false, "sprite": "UI/Sprites/UI/blaze_inside" } ] } ] }
