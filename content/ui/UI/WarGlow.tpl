{ "name": "WarGlow", "rect": { "size": [0, 0] },
  "components": [ { "type": "Animator", "controller": "UI/WarGlow", "unscaled": true } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Embers", "at": [-422, -330], "size": [760, 480], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#FF9A3CA0" },
    { "name": "Fire", "rect": { "at": [-422, -396], "size": [0, 0] }, "children": [
      { "use": "UI/Kit/Image", "name": "Left", "pivot": [0.5, 0], "at": [-112, 0], "size": [150, 150], "sprite": "UI/Sprites/HUD/fire" },
      { "use": "UI/Kit/Image", "name": "Right", "pivot": [0.5, 0], "at": [112, 0], "size": [150, 150], "sprite": "UI/Sprites/HUD/fire" },
      { "use": "UI/Kit/Image", "name": "Middle", "pivot": [0.5, 0], "size": [212, 212], "sprite": "UI/Sprites/HUD/fire" } ] } ] }
