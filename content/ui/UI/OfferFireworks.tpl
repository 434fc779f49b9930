{ "name": "WarEndVFX", "active": false, "rect": { "anchor": "center", "size": [1, 1] },
  "children": [
    { "use": "VFX/UI_Confetti", "anchor": "center", "at": [0, 430] },
    { "use": "VFX/UI_Firework", "name": "Rocket0", "at": [-420, 150], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 0.0, "min": 44, "max": 50 } ], "startColors": [ "#FFCB3D", "#FFFFFF" ] } ] },
    { "use": "VFX/UI_Firework", "name": "Rocket1", "at": [330, 190], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 0.3, "min": 44, "max": 50 } ], "startColors": [ "#FF6F5E", "#FFFFFF" ] } ] },
    { "use": "VFX/UI_Firework", "name": "Rocket2", "at": [-60, 40], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 0.6, "min": 44, "max": 50 } ], "startColors": [ "#7CCBF2", "#FFFFFF" ] } ] },
    { "use": "VFX/UI_Firework", "name": "Rocket3", "at": [520, -60], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 0.9, "min": 44, "max": 50 } ], "startColors": [ "#FFCB3D", "#FFFFFF" ] } ] },
    { "use": "VFX/UI_Firework", "name": "Rocket4", "at": [-560, -80], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 1.2, "min": 44, "max": 50 } ], "startColors": [ "#9B6BD6", "#FFFFFF" ] } ] },
    { "use": "VFX/UI_Firework", "name": "Rocket5", "at": [180, 230], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 1.5, "min": 44, "max": 50 } ], "startColors": [ "#74BE4C", "#FFFFFF" ] } ] },
    { "use": "VFX/UI_Firework", "name": "Rocket6", "at": [-260, 240], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 1.8, "min": 44, "max": 50 } ], "startColors": [ "#FF6F5E", "#FFFFFF" ] } ] },
    { "use": "VFX/UI_Firework", "name": "Rocket7", "at": [420, 80], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 2.1, "min": 44, "max": 50 } ], "startColors": [ "#7CCBF2", "#FFFFFF" ] } ] },
    { "use": "VFX/UI_Firework", "name": "Rocket8", "at": [-120, 200], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 2.4, "min": 44, "max": 50 } ], "startColors": [ "#FFCB3D", "#FFFFFF" ] } ] },
    { "use": "VFX/UI_Firework", "name": "Rocket9", "at": [40, -20], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 2.7, "min": 44, "max": 50 } ], "startColors": [ "#FF9DB4", "#FFFFFF" ] } ] } ] }
