{ "name": "UI_Coins", "turn": -27, "rect": { "size": [1, 1] },
  "components": [
    "UIParticleSystem",
    { "type": "ParticleSystem", "unscaledTime": true, "duration": 0.85, "rate": 22, "shape": "Cone", "angle": 1.5, "shapeSize": [50, 10, 0],
      "life": { "min": 0.78, "max": 0.8 }, "speed": { "min": 1460, "max": 1510 }, "gravity": 3600, "size": { "min": 76, "max": 100 }, "rotation": { "min": -30, "max": 30 }, "spin": { "min": -120, "max": 120 },
      "sizeOverLife": [[0, 0.4], [0.12, 1], [0.9, 1], [1, 0.6]], "sprite": "UI/Sprites/HUD/coin" } ] }
