{ "name": "UI_Coins", "turn": -11, "rect": { "size": [1, 1] },
  "components": [
    "UIParticleSystem",
    { "type": "ParticleSystem", "unscaledTime": true, "duration": 0.85, "rate": 44, "shape": "Cone", "angle": 3.5, "shapeSize": [90, 10, 0],
      "life": { "min": 0.7, "max": 0.84 }, "speed": { "min": 1330, "max": 1720 }, "gravity": 3600, "size": { "min": 60, "max": 132 }, "rotation": { "min": 0, "max": 360 }, "spin": { "min": -420, "max": 420 }, "tumble": { "min": 60, "max": 380 },
      "sizeOverLife": [[0, 0.4], [0.12, 1], [0.9, 1], [1, 0.4]], "sprite": "UI/Sprites/HUD/coin" } ] }
