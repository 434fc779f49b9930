{ "name": "UI_Burst_Tear", "rect": { "anchor": "bottomLeft", "size": [100, 100] },
  "components": [
    { "type": "UIParticleSystem", "flies": true },
    { "type": "ParticleSystem", "unscaledTime": true, "duration": 0.2, "bursts": [ { "min": 10, "max": 14 } ], "shape": "Sphere", "shapeSize": [80, 80, 0],
      "life": { "min": 0.6, "max": 1 }, "speed": { "min": 200, "max": 1100 }, "drag": 3.2, "size": { "min": 44, "max": 64 }, "spin": { "min": -90, "max": 90 },
      "sizeOverLife": [[0, 0.2], [0.12, 1.1, "OutBack"], [0.96, 0.85], [1, 0]], "sprite": "UI/Sprites/Store Icons/icon_tears02" } ] }
