{ "name": "FX_Dust",
  "components": [ { "type": "SelfDestruct", "selfDestructTime": 1 },
    { "type": "ParticleSystem", "duration": 0.2, "bursts": [ { "min": 18, "max": 20 } ], "shape": "Circle", "shapeSize": [1.1, 1, 1.1],
      "life": { "min": 0.35, "max": 0.6 }, "speed": { "min": 0.8, "max": 2 }, "gravity": -0.4, "drag": 3, "size": { "min": 0.3, "max": 0.62 },
      "startColors": [ "#FFF8EAE0", "#F7EBD6D0" ], "sizeOverLife": [[0, 0.4], [0.3, 1, "Out"], [1, 0]], "sprite": "UI/Sprites/UI/glow" } ] }
