{ "name": "UI_Firework", "rect": { "size": [1, 1] },
  "components": [
    "UIParticleSystem",
    { "type": "ParticleSystem", "unscaledTime": true, "duration": 4, "shape": "Sphere", "shapeSize": [20, 20, 0],
      "life": { "min": 0.9, "max": 1.4 }, "speed": { "min": 220, "max": 1050 }, "gravity": 260, "drag": 2.4, "size": { "min": 26, "max": 60 }, "spin": { "min": -200, "max": 200 },
      "sizeOverLife": [[0, 0.3], [0.1, 1.2, "OutBack"], [0.7, 0.9], [1, 0.1]], "colors": [ "#FFFFFFFF", "#FFFFFFFF", "#FFFFFFE0", "#FFFFFF00" ], "sprite": "UI/Sprites/UI/star" } ] }
