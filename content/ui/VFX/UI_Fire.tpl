{ "name": "UI_Fire", "active": false, "rect": { "size": [0, 0] }, "components": [ { "type": "Animator", "controller": "VFX/UI_Fire" } ],
  "children": [
    { "name": "Flames", "rect": { "size": [0, 0] },
      "children": [
        { "use": "UI/Kit/Image", "name": "Glow", "at": [0, 60], "size": [1060, 1060], "sprite": "UI/Sprites/UI/glow", "color": "#FF8A1EE0" },
        { "use": "VFX/Flame", "at": [-196, -6], "turn": 15, "scale": [0.9, 0.9, 1], "components": [ { "type": "Animator", "speed": 0.86 } ] },
        { "use": "VFX/Flame", "at": [200, -10], "turn": -15, "scale": [-0.94, 0.94, 1], "components": [ { "type": "Animator", "speed": 0.9 } ] },
        { "use": "VFX/Flame", "at": [-8, 120], "turn": 1, "scale": [1.2, 1.2, 1], "components": [ { "type": "Animator", "speed": 0.7 } ] },
        { "use": "VFX/Flame", "at": [-124, 96], "turn": 9, "scale": [1.06, 1.06, 1], "components": [ { "type": "Animator", "speed": 0.8 } ], "change": { "Tongue": { "sprite": "UI/Sprites/Things/flame_3" } } },
        { "use": "VFX/Flame", "at": [122, 100], "turn": -9, "scale": [-1.02, 1.02, 1], "components": [ { "type": "Animator", "speed": 0.76 } ], "change": { "Tongue": { "sprite": "UI/Sprites/Things/flame_3" } } },
        { "use": "VFX/Flame", "at": [-196, -130], "turn": 16, "scale": [0.66, 0.66, 1], "components": [ { "type": "Animator", "speed": 1 } ], "change": { "Tongue": { "sprite": "UI/Sprites/Things/flame_2" } } },
        { "use": "VFX/Flame", "at": [198, -136], "turn": -16, "scale": [-0.68, 0.68, 1], "components": [ { "type": "Animator", "speed": 0.94 } ], "change": { "Tongue": { "sprite": "UI/Sprites/Things/flame_2" } } },
        { "use": "VFX/UI_Embers", "name": "Embers", "at": [0, 60] } ] } ] }
