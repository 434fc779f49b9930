{ "name": "FX_Sparkle_03_Falling",
  "components": [ { "type": "SelfDestruct", "selfDestructTime": 3 },
    { "type": "ParticleSystem", "duration": 0.4, "bursts": [ { "min": 14, "max": 18 } ], "shape": "Box", "shapeSize": [0.8, 0.8, 0.4],
      "life": { "min": 0.8, "max": 1.3 }, "speed": { "min": 0.6, "max": 1.8 }, "gravity": 1.2, "drag": 0.6, "size": { "min": 0.1, "max": 0.26 }, "spin": { "min": -90, "max": 90 },
      "startColors": [ "#FFE08A", "#FFFFFF", "#FFCB3D" ], "sizeOverLife": [[0, 0], [0.2, 1, "OutBack"], [0.7, 0.8], [1, 0]], "sprite": "UI/Sprites/UI/star" } ] }
