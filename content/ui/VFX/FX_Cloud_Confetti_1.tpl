{ "name": "FX_Cloud_Confetti_1",
  "components": [ { "type": "SelfDestruct", "selfDestructTime": 3 },
    { "type": "ParticleSystem", "duration": 0.3, "bursts": [ { "min": 70, "max": 84 } ], "shape": "Sphere", "shapeSize": [0.6, 0.6, 0.6],
      "life": { "min": 0.9, "max": 1.5 }, "speed": { "min": 2.5, "max": 7 }, "gravity": 3, "drag": 1.4, "size": { "min": 0.06, "max": 0.12 }, "rotation": { "min": 0, "max": 360 }, "spin": { "min": -260, "max": 260 }, "tumble": { "min": 200, "max": 620 },
      "startColors": [ "#F2786B", "#F5B83D", "#2BA59A", "#FFFFFF", "#8AC6E8" ], "sizeOverLife": [[0, 0.4], [0.08, 1], [0.8, 1], [1, 0]], "sprite": "UI/Sprites/UI/plain_small" } ] }
