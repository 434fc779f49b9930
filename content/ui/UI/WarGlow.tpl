{ "name": "WarGlow", "rect": { "size": [0, 0] },
  "components": [ { "type": "Animator", "controller": "UI/WarGlow", "unscaled": true } ],
  "children": [
    { "use": "UI/Kit/RewardGlow", "name": "Rays", "size": [760, 760] },
    { "name": "Flames", "rect": { "at": [0, -14], "size": [0, 0] }, "children": [
      { "use": "UI/Kit/Image", "name": "Left", "pivot": [0.5, 0], "at": [-176, 134], "size": [84, 96], "sprite": "UI/Sprites/HUD/fire" },
      { "use": "UI/Kit/Image", "name": "Right", "pivot": [0.5, 0], "at": [176, 134], "size": [84, 96], "sprite": "UI/Sprites/HUD/fire" } ] } ] }
