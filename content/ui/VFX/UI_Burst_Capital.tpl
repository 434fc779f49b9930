{ "name": "UI_Burst_Capital", "rect": { "anchor": "bottomLeft", "size": [100, 100] },
  "components": [
    { "type": "UIParticleSystem", "flies": true },
    { "type": "ParticleSystem", "unscaledTime": true, "duration": 0.2, "rate": 30, "bursts": [ { "min": 15, "max": 15 } ], "shape": "Cone", "angle": 68, "shapeSize": [120, 20, 0],
      "life": { "min": 0.75, "max": 1.3 }, "speed": { "min": 2300, "max": 4000 }, "drag": 6, "gravity": 700, "size": { "min": 64, "max": 112 }, "spin": { "min": -90, "max": 90 }, "tumble": { "min": 160, "max": 520 },
      "sizeOverLife": [[0, 0.2], [0.1, 1.1, "OutBack"], [0.96, 0.85], [1, 0]], "sprite": "UI/Sprites/HUD/coin" } ] }
