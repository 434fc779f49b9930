{ "name": "WarGlow", "rect": { "size": [0, 0] },
  "components": [ { "type": "Animator", "controller": "UI/WarGlow", "unscaled": true } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Embers", "at": [0, -330], "size": [1300, 340], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#FF8A3CD0" },
    { "use": "UI/Kit/RewardGlow", "name": "Rays", "size": [760, 760] },
    { "name": "Fire", "rect": { "size": [0, 0] }, "children": [
        { "use": "UI/Kit/Image", "name": "Blaze0", "pivot": [0.5, 0], "at": [-560, -366], "size": [150, 150], "sprite": "UI/Sprites/HUD/fire" },
        { "use": "UI/Kit/Image", "name": "Blaze1", "pivot": [0.5, 0], "at": [-420, -366], "size": [196, 196], "sprite": "UI/Sprites/HUD/fire" },
        { "use": "UI/Kit/Image", "name": "Blaze2", "pivot": [0.5, 0], "at": [-286, -366], "size": [140, 140], "sprite": "UI/Sprites/HUD/fire" },
        { "use": "UI/Kit/Image", "name": "Blaze3", "pivot": [0.5, 0], "at": [286, -366], "size": [150, 150], "sprite": "UI/Sprites/HUD/fire" },
        { "use": "UI/Kit/Image", "name": "Blaze4", "pivot": [0.5, 0], "at": [420, -366], "size": [200, 200], "sprite": "UI/Sprites/HUD/fire" },
        { "use": "UI/Kit/Image", "name": "Blaze5", "pivot": [0.5, 0], "at": [560, -366], "size": [144, 144], "sprite": "UI/Sprites/HUD/fire" } ] },
    { "name": "Flames", "rect": { "at": [0, -14], "size": [0, 0] }, "children": [
      { "use": "UI/Kit/Image", "name": "Left", "pivot": [0.5, 0], "at": [-176, 134], "size": [84, 96], "sprite": "UI/Sprites/HUD/fire" },
      { "use": "UI/Kit/Image", "name": "Right", "pivot": [0.5, 0], "at": [176, 134], "size": [84, 96], "sprite": "UI/Sprites/HUD/fire" } ] } ] }
