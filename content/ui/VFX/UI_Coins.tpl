{ "name": "UI_Coins", "rect": { "size": [1, 1] },
  "components": [
    "UIParticleSystem",
    { "type": "ParticleSystem", "unscaledTime": true, "duration": 0.55, "rate": 26, "shape": "Cone", "angle": 2, "shapeSize": [50, 1, 1],
      "life": { "min": 0.68, "max": 0.7 }, "speed": { "min": 1260, "max": 1310 }, "gravity": 2775, "size": { "min": 64, "max": 78 }, "spin": { "min": -160, "max": 160 },
      "sizeOverLife": [[0, 0.4], [0.15, 1], [0.9, 1], [1, 0.6]], "sprite": "UI/Sprites/HUD/coin" } ] }
