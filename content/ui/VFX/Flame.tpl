{ "name": "Flame", "rect": { "size": [0, 0] }, "components": [ { "type": "Animator", "controller": "VFX/Flame" } ],
  "children": [ { "use": "UI/Kit/Image", "name": "Tongue", "pivot": [0.5, 0], "at": [0, -24], "size": [256, 256], "sprite": "UI/Sprites/Things/flame" } ] }
