{ "name": "FX_Sparkle_03_Falling",
  "components": [ { "type": "SelfDestruct", "selfDestructTime": 3 },
    { "type": "ParticleSystem", "duration": 0.4, "rate": 36, "bursts": [ { "min": 6, "max": 8 } ], "shape": "Box", "shapeSize": [7, 2.6, 0.1], "shapeOffset": [0, -1.4, 0],
      "life": { "min": 0.35, "max": 0.7 }, "speed": { "min": 0.1, "max": 0.4 }, "size": { "min": 0.1, "max": 0.3 }, "spin": { "min": -60, "max": 60 },
      "startColors": [ "#FFE08A", "#FFFFFF", "#FFF6D0" ], "sizeOverLife": [[0, 0], [0.4, 1, "Out"], [1, 0, "In"]], "sprite": "UI/Sprites/UI/glint" } ] }
