{ "name": "UI_Popper", "rect": { "size": [1, 1] },
  "components": [
    "UIParticleSystem",
    { "type": "ParticleSystem", "unscaledTime": true, "duration": 0.2, "bursts": [ { "min": 44, "max": 52 } ], "shape": "Cone", "angle": 34, "shapeSize": [60, 10, 0],
      "life": { "min": 1.8, "max": 2.8 }, "speed": { "min": 1000, "max": 3000 }, "gravity": 1100, "drag": 1.5, "size": { "min": 26, "max": 50 }, "rotation": { "min": 0, "max": 360 }, "spin": { "min": -420, "max": 420 }, "tumble": { "min": 200, "max": 620 },
      "startColors": [ "#F2786B", "#F5B83D", "#2BA59A", "#FFFFFF", "#8AC6E8", "#9B6BD6" ], "sizeOverLife": [[0, 0.4], [0.05, 1], [0.8, 1], [1, 0]], "sprite": "UI/Sprites/UI/plain_small" } ] }
