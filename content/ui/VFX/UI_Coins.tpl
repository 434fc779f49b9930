{ "name": "UI_Coins", "turn": 17, "rect": { "size": [1, 1] },
  "components": [
    "UIParticleSystem",
    { "type": "ParticleSystem", "unscaledTime": true, "duration": 0.85, "rate": 22, "shape": "Cone", "angle": 0.5, "shapeSize": [24, 10, 0],
      "life": { "min": 0.8, "max": 0.84 }, "speed": { "min": 1450, "max": 1490 }, "gravity": 3600, "size": { "min": 84, "max": 104 }, "rotation": { "min": 0, "max": 360 }, "spin": { "min": -420, "max": 420 }, "tumble": { "min": 60, "max": 380 },
      "sizeOverLife": [[0, 0.4], [0.12, 1], [0.9, 1], [1, 0.4]], "sprite": "UI/Sprites/HUD/coin" } ] }
