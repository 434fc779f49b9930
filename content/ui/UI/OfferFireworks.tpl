{ "name": "WarEndVFX", "active": false, "rect": { "anchor": "stretch" },
  "children": [
    { "use": "VFX/UI_Popper", "name": "Left", "anchor": "bottomLeft", "at": [90, 0], "components": [ { "type": "ParticleSystem", "duration": 3, "speed": { "min": 1400, "max": 3600 }, "bursts": [ { "time": 0.4, "min": 44, "max": 52 }, { "time": 1.3, "min": 44, "max": 52 }, { "time": 2.2, "min": 44, "max": 52 } ] } ] },
    { "use": "VFX/UI_Popper", "name": "Right", "anchor": "bottomRight", "at": [-90, 0], "components": [ { "type": "ParticleSystem", "duration": 3, "speed": { "min": 1400, "max": 3600 }, "bursts": [ { "time": 0.4, "min": 44, "max": 52 }, { "time": 1.3, "min": 44, "max": 52 }, { "time": 2.2, "min": 44, "max": 52 } ] } ] } ] }
