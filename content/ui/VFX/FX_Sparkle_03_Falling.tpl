{ "name": "FX_Sparkle_03_Falling",
  "components": [ { "type": "SelfDestruct", "selfDestructTime": 3 },
    { "type": "ParticleSystem", "duration": 0.2, "bursts": [ { "min": 40, "max": 48 } ], "shape": "Sphere", "shapeSize": [0.5, 0.5, 0.1],
      "life": { "min": 0.8, "max": 1.3 }, "speed": { "min": 2.5, "max": 6 }, "gravity": 2.4, "drag": 2, "size": { "min": 0.14, "max": 0.36 }, "spin": { "min": -90, "max": 90 },
      "startColors": [ "#FFE08A", "#FFFFFF", "#FFCB3D" ], "sizeOverLife": [[0, 0], [0.2, 1, "OutBack"], [0.7, 0.8], [1, 0]], "sprite": "UI/Sprites/UI/star" } ] }
