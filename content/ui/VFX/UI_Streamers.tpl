{ "name": "UI_Streamers", "rect": { "anchor": "top", "size": [1, 1] },
  "components": [
    "UIParticleSystem",
    { "type": "ParticleSystem", "unscaledTime": true, "duration": 1.2, "rate": 16, "bursts": [ { "min": 12, "max": 16 } ], "shape": "Box", "shapeSize": [1500, 60, 0],
      "life": { "min": 2.8, "max": 3.8 }, "speed": { "min": 0, "max": 140 }, "gravity": 560, "drag": 1.1, "size": { "min": 60, "max": 88 }, "rotation": { "min": 0, "max": 360 }, "spin": { "min": -120, "max": 120 },
      "startColors": [ "#FF6F5E", "#FFCB3D", "#1FB0A2", "#9B6BD6" ], "sizeOverLife": [[0, 0.4], [0.08, 1], [0.85, 1], [1, 0]], "sprite": "UI/Sprites/UI/streamer" } ] }
