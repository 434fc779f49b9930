{ "name": "FX_Dust",
  "components": [ { "type": "SelfDestruct", "selfDestructTime": 1 },
    { "type": "ParticleSystem", "duration": 0.2, "bursts": [ { "min": 12, "max": 14 } ], "shape": "Circle", "shapeSize": [1.4, 1.4, 1.4],
      "life": { "min": 0.35, "max": 0.6 }, "speed": { "min": 0.8, "max": 1.8 }, "gravity": -0.4, "drag": 3, "size": { "min": 0.45, "max": 0.8 },
      "startColors": [ "#FFF8EAE0", "#F7EBD6D0" ], "sizeOverLife": [[0, 0.4], [0.3, 1, "Out"], [1, 0]], "sprite": "UI/Sprites/UI/glow" } ] }
