{ "name": "UI_Confetti", "rect": { "anchor": "top", "size": [1, 1] },
  "components": [
    "UIParticleSystem",
    { "type": "ParticleSystem", "unscaledTime": true, "duration": 1.2, "rate": 50, "bursts": [ { "min": 36, "max": 42 } ], "shape": "Box", "shapeSize": [1500, 60, 0],
      "life": { "min": 2.6, "max": 3.6 }, "speed": { "min": 40, "max": 420 }, "gravity": 620, "drag": 0.9, "size": { "min": 18, "max": 36 }, "rotation": { "min": 0, "max": 360 }, "spin": { "min": -260, "max": 260 }, "tumble": { "min": 200, "max": 620 },
      "startColors": [ "#F2786B", "#F5B83D", "#2BA59A", "#FFFFFF", "#8AC6E8" ], "sizeOverLife": [[0, 0.4], [0.08, 1], [0.85, 1], [1, 0]], "sprite": "UI/Sprites/UI/plain_small" } ] }
