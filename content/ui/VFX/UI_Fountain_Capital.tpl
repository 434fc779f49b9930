{ "use": "VFX/UI_Burst_Capital", "name": "UI_Fountain_Capital",
  "components": [
    { "type": "ParticleSystem", "duration": 0.55, "rate": 40, "bursts": [ { "min": 12, "max": 12 } ], "angle": 58, "shapeSize": [200, 40, 0],
      "life": { "min": 0.7, "max": 1.35 }, "speed": { "min": 1300, "max": 2700 }, "drag": 0, "gravity": 0, "size": { "min": 64, "max": 148 }, "spin": { "min": -320, "max": 320 }, "tumble": { "min": 120, "max": 620 } } ] }
