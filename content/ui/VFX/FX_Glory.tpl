{ "name": "FX_Glory",
  "components": [ { "type": "SelfDestruct", "selfDestructTime": 5.5 } ],
  "children": [
    { "name": "Glow",
      "components": [ { "type": "ParticleSystem", "duration": 1, "bursts": [ { "time": 0.5, "min": 1, "max": 1 } ], "shape": "Point", "life": { "min": 4.6, "max": 4.6 }, "speed": { "min": 0, "max": 0 }, "size": { "min": 0.8, "max": 0.8 },
        "sizeOverLife": [[0, 0], [0.09, 1.08, "Out"], [0.14, 1, "InOut"], [1, 1]], "colors": [ "#FFFFFFFF", "#FFFFFFFF", "#FFFFFFFF", "#FFFFFF00" ], "startColors": [ "#FFE9A870" ], "sprite": "UI/Sprites/UI/glow" } ] },
    { "name": "Rays",
      "components": [ { "type": "ParticleSystem", "duration": 1, "bursts": [ { "time": 0.5, "min": 1, "max": 1 } ], "shape": "Point", "life": { "min": 4.6, "max": 4.6 }, "speed": { "min": 0, "max": 0 }, "size": { "min": 1.2, "max": 1.2 }, "spin": { "min": 9, "max": 9 },
        "sizeOverLife": [[0, 0], [0.09, 1.08, "Out"], [0.14, 1, "InOut"], [1, 1]], "colors": [ "#FFFFFFFF", "#FFFFFFFF", "#FFFFFFFF", "#FFFFFF00" ], "startColors": [ "#FFF4CC90" ], "sprite": "UI/Sprites/UI/rays" } ] } ] }
