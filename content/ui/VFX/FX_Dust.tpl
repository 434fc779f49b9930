{ "name": "FX_Dust",
  "components": [ { "type": "SelfDestruct", "selfDestructTime": 1 },
    { "type": "ParticleSystem", "duration": 0.2, "bursts": [ { "min": 24, "max": 28 } ], "shape": "Circle", "shapeSize": [1.1, 1, 1.1], "shapeOffset": [0, 0.15, 0],
      "life": { "min": 0.35, "max": 0.55 }, "speed": { "min": 0.4, "max": 1.1 }, "gravity": -0.4, "drag": 3, "size": { "min": 0.1, "max": 0.2 },
      "startColors": [ "#FFF8EA", "#F3E4CCF0" ], "sizeOverLife": [[0, 0.4], [0.3, 1, "Out"], [1, 0]], "sprite": "UI/Sprites/UI/glow" } ] }
