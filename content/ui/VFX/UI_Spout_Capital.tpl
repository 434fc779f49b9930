{ "use": "VFX/UI_Fountain_Capital", "name": "UI_Spout_Capital",
  "components": [ { "type": "ParticleSystem", "rate": 16, "bursts": [ { "min": 9, "max": 9 } ], "angle": 66, "shapeSize": [300, 40, 0], "life": { "min": 0.8, "max": 1.2 }, "speed": { "min": 700, "max": 1500 }, "size": { "min": 72, "max": 136 } } ] }
