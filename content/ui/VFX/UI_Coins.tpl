{ "name": "UI_Coins", "rect": { "size": [1, 1] },
  "components": [
    "UIParticleSystem",
    { "type": "ParticleSystem", "unscaledTime": true, "duration": 0.2, "bursts": [ { "min": 9, "max": 11 } ], "shape": "Cone", "angle": 40, "shapeSize": [60, 10, 0],
      "life": { "min": 0.9, "max": 1.2 }, "speed": { "min": 500, "max": 850 }, "gravity": 2200, "size": { "min": 44, "max": 60 }, "spin": { "min": -120, "max": 120 },
      "sizeOverLife": [[0, 0.4], [0.1, 1], [0.8, 1], [1, 0]], "sprite": "UI/Sprites/HUD/coin" } ] }
