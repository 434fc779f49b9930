{ "name": "UI_Dust", "rect": { "size": [1, 1] },
  "components": [
    "UIParticleSystem",
    { "type": "ParticleSystem", "unscaledTime": true, "duration": 4, "loops": true, "prewarm": true, "rate": 9, "shape": "Box", "shapeSize": [1000, 800, 0],
      "life": { "min": 4, "max": 7 }, "speed": { "min": 6, "max": 26 }, "gravity": 2, "size": { "min": 8, "max": 22 },
      "startColors": [ "#FFE9B4B0", "#FFF4D280" ], "sizeOverLife": [[0, 0], [0.3, 1], [0.7, 1], [1, 0]], "sprite": "UI/Sprites/UI/glow" } ] }
