{ "name": "UI_Firework", "rect": { "size": [1, 1] },
  "components": [
    "UIParticleSystem",
    { "type": "ParticleSystem", "unscaledTime": true, "duration": 4, "shape": "Sphere", "shapeSize": [20, 20, 0],
      "life": { "min": 0.9, "max": 1.4 }, "speed": { "min": 260, "max": 720 }, "gravity": 240, "drag": 2.2, "size": { "min": 22, "max": 46 }, "spin": { "min": -200, "max": 200 },
      "sizeOverLife": [[0, 0.3], [0.1, 1.2, "OutBack"], [0.7, 0.9], [1, 0.1]], "colors": [ "#FFFFFFFF", "#FFFFFFFF", "#FFFFFFE0", "#FFFFFF00" ], "sprite": "UI/Sprites/UI/star" } ] }
