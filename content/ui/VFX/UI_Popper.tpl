{ "name": "UI_Popper", "rect": { "size": [1, 1] },
  "components": [
    "UIParticleSystem",
    { "type": "ParticleSystem", "unscaledTime": true, "duration": 0.2, "bursts": [ { "min": 64, "max": 72 } ], "shape": "Cone", "angle": 36, "shapeSize": [60, 10, 0],
      "life": { "min": 1.8, "max": 3 }, "speed": { "min": 700, "max": 3200 }, "gravity": 1000, "drag": 1.5, "size": { "min": 14, "max": 42 }, "rotation": { "min": 0, "max": 360 }, "spin": { "min": -420, "max": 420 }, "tumble": { "min": 200, "max": 620 },
      "startColors": [ "#FF7B6C", "#FFCB3D", "#2BC0B0", "#FFFFFF", "#6CC4F2", "#A57AE0", "#FF9FC0" ], "sizeOverLife": [[0, 0.4], [0.05, 1], [0.8, 1], [1, 0]], "sprite": "UI/Sprites/UI/plain_small" } ] }
