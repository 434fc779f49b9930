{ "use": "VFX/UI_Fountain_Capital", "name": "UI_Spout_Capital", "turn": -14,
  "components": [ { "type": "ParticleSystem", "rate": 34, "bursts": [ { "min": 9, "max": 9 } ], "angle": 26, "shapeSize": [80, 20, 0], "life": { "min": 1, "max": 1.3 }, "speed": { "min": 1600, "max": 2300 }, "size": { "min": 76, "max": 144 } } ] }
