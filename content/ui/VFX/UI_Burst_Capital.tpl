{ "name": "UI_Burst_Capital", "rect": { "anchor": "bottomLeft", "size": [100, 100] },
  "components": [
    { "type": "UIParticleSystem", "speed": 7, "time": 0.45, "moveToTarget": true },
    { "type": "ParticleSystem", "unscaledTime": true, "duration": 0.24, "rate": 75, "shape": "Cone", "angle": 48, "shapeSize": [160, 40, 0],
      "life": { "min": 1.4, "max": 1.7 }, "speed": { "min": 900, "max": 1900 }, "drag": 3.2, "size": { "min": 44, "max": 100 }, "spin": { "min": -90, "max": 90 },
      "sizeOverLife": [[0, 0.2], [0.12, 1.1, "OutBack"], [0.85, 0.9], [1, 0.2]], "colors": [ "#FFFFFFFF", "#FFFFFFFF", "#FFFFFFFF", "#FFFFFF00" ], "sprite": "UI/Sprites/HUD/coin" } ] }
