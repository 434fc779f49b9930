{ "name": "UI_Embers", "rect": { "size": [1, 1] },
  "components": [
    "UIParticleSystem",
    { "type": "ParticleSystem", "unscaledTime": true, "duration": 4, "loops": true, "prewarm": true, "rate": 22, "shape": "Box", "shapeSize": [430, 300, 0],
      "life": { "min": 0.9, "max": 1.7 }, "speed": { "min": 40, "max": 160 }, "gravity": -260, "size": { "min": 16, "max": 34 },
      "sizeOverLife": [[0, 0.2], [0.2, 1], [1, 0.2]], "colors": [ "#FFF3B0FF", "#FFC23AFF", "#FF7A1EE0", "#FF4A1E00" ], "sprite": "UI/Sprites/UI/disc" } ] }
