{ "name": "UI_Fire", "active": false, "rect": { "size": [0, 0] }, "components": [ { "type": "Animator", "controller": "VFX/UI_Fire" } ],
  "children": [
    { "name": "Flames", "rect": { "size": [0, 0] },
      "children": [
        { "use": "UI/Kit/Image", "name": "Glow", "size": [840, 600], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#FF8A1EE0" },
        { "use": "VFX/Flame", "at": [-204, -66], "turn": 30, "scale": [0.35, 0.35, 1], "components": [ { "type": "Animator", "speed": 0.94 } ], "change": { "Tongue": { "sprite": "UI/Sprites/Things/flame_2" } } },
        { "use": "VFX/Flame", "at": [204, -70], "turn": -30, "scale": [-0.35, 0.35, 1], "components": [ { "type": "Animator", "speed": 1 } ], "change": { "Tongue": { "sprite": "UI/Sprites/Things/flame_2" } } },
        { "use": "VFX/Flame", "at": [-206, -6], "turn": 24, "scale": [0.44, 0.44, 1], "components": [ { "type": "Animator", "speed": 0.84 } ], "change": { "Tongue": { "sprite": "UI/Sprites/Things/flame_3" } } },
        { "use": "VFX/Flame", "at": [206, -10], "turn": -24, "scale": [-0.42, 0.42, 1], "components": [ { "type": "Animator", "speed": 0.9 } ] },
        { "use": "VFX/Flame", "at": [-168, 50], "turn": 14, "scale": [0.49, 0.49, 1], "components": [ { "type": "Animator", "speed": 0.78 } ] },
        { "use": "VFX/Flame", "at": [168, 50], "turn": -14, "scale": [-0.50, 0.50, 1], "components": [ { "type": "Animator", "speed": 0.82 } ], "change": { "Tongue": { "sprite": "UI/Sprites/Things/flame_3" } } },
        { "use": "VFX/Flame", "at": [-104, 66], "turn": 8, "scale": [0.42, 0.42, 1], "components": [ { "type": "Animator", "speed": 0.96 } ], "change": { "Tongue": { "sprite": "UI/Sprites/Things/flame_2" } } },
        { "use": "VFX/Flame", "at": [106, 66], "turn": -8, "scale": [-0.42, 0.42, 1], "components": [ { "type": "Animator", "speed": 0.88 } ], "change": { "Tongue": { "sprite": "UI/Sprites/Things/flame_2" } } },
        { "use": "VFX/Flame", "at": [-44, 68], "turn": 3, "scale": [0.54, 0.54, 1], "components": [ { "type": "Animator", "speed": 0.74 } ], "change": { "Tongue": { "sprite": "UI/Sprites/Things/flame_3" } } },
        { "use": "VFX/Flame", "at": [46, 68], "turn": -3, "scale": [-0.52, 0.52, 1], "components": [ { "type": "Animator", "speed": 0.7 } ] },
        { "use": "VFX/UI_Embers", "name": "Embers", "at": [0, 60] } ] } ] }
