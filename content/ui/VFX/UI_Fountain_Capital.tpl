{ "use": "VFX/UI_Burst_Capital", "name": "UI_Fountain_Capital",
  "components": [
    { "type": "SelfDestruct", "selfDestructTime": 5 },
    { "type": "ParticleSystem", "angle": 32, "speed": { "min": 1500, "max": 3300 }, "bursts": [ { "min": 18, "max": 18 } ] } ] }
