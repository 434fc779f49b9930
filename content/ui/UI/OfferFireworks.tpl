{ "name": "WarEndVFX", "active": false, "rect": { "anchor": "center", "size": [1, 1] },
  "children": [
    { "use": "VFX/UI_Confetti", "anchor": "center", "at": [0, 520], "components": [ { "type": "ParticleSystem", "shapeSize": [2200, 60, 0] } ] },
    { "use": "VFX/UI_Firework", "name": "Rocket0", "at": [-800, 180], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 0.0, "min": 44, "max": 50 } ], "startColors": [ "#FFCB3D", "#FFFFFF" ] } ] },
    { "use": "VFX/UI_Firework", "name": "Rocket1", "at": [800, 240], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 0.3, "min": 44, "max": 50 } ], "startColors": [ "#FF6F5E", "#FFFFFF" ] } ] },
    { "use": "VFX/UI_Firework", "name": "Rocket2", "at": [-420, 420], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 0.6, "min": 44, "max": 50 } ], "startColors": [ "#7CCBF2", "#FFFFFF" ] } ] },
    { "use": "VFX/UI_Firework", "name": "Rocket3", "at": [800, -220], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 0.9, "min": 44, "max": 50 } ], "startColors": [ "#FFCB3D", "#FFFFFF" ] } ] },
    { "use": "VFX/UI_Firework", "name": "Rocket4", "at": [-800, -180], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 1.2, "min": 44, "max": 50 } ], "startColors": [ "#9B6BD6", "#FFFFFF" ] } ] },
    { "use": "VFX/UI_Firework", "name": "Rocket5", "at": [420, 420], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 1.5, "min": 44, "max": 50 } ], "startColors": [ "#74BE4C", "#FFFFFF" ] } ] },
    { "use": "VFX/UI_Firework", "name": "Rocket6", "at": [-800, 320], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 1.8, "min": 44, "max": 50 } ], "startColors": [ "#FF6F5E", "#FFFFFF" ] } ] },
    { "use": "VFX/UI_Firework", "name": "Rocket7", "at": [800, 60], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 2.1, "min": 44, "max": 50 } ], "startColors": [ "#7CCBF2", "#FFFFFF" ] } ] },
    { "use": "VFX/UI_Firework", "name": "Rocket8", "at": [0, 420], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 2.4, "min": 44, "max": 50 } ], "startColors": [ "#FFCB3D", "#FFFFFF" ] } ] },
    { "use": "VFX/UI_Firework", "name": "Rocket9", "at": [-800, -20], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 2.7, "min": 44, "max": 50 } ], "startColors": [ "#FF9DB4", "#FFFFFF" ] } ] } ] }
