{ "name": "UI_Coins", "rect": { "size": [1, 1] },
  "components": [
    "UIParticleSystem",
    { "type": "ParticleSystem", "unscaledTime": true, "duration": 1, "rate": 45, "bursts": [ { "time": 0.95, "min": 32, "max": 38 } ], "shape": "Cone", "angle": 56, "shapeSize": [60, 10, 0],
      "life": { "min": 1.3, "max": 1.7 }, "speed": { "min": 1100, "max": 2300 }, "gravity": 2600, "size": { "min": 60, "max": 104 }, "spin": { "min": -200, "max": 200 }, "tumble": { "min": 200, "max": 500 },
      "sizeOverLife": [[0, 0.4], [0.12, 1], [0.9, 1], [1, 0.6]], "sprite": "UI/Sprites/HUD/coin" } ] }
