{ "name": "WarEndVFX", "active": false, "rect": { "at": [0, -66], "size": [1528, 724] }, "components": [ "Mask" ],
  "children": [
    { "use": "VFX/UI_Popper", "name": "Left", "anchor": "bottomLeft", "at": [90, 0], "components": [ { "type": "ParticleSystem", "duration": 4.2, "speed": { "min": 900, "max": 2600 }, "bursts": [ { "time": 1.55, "min": 44, "max": 52 }, { "time": 2.45, "min": 44, "max": 52 }, { "time": 3.35, "min": 44, "max": 52 } ] } ] },
    { "use": "VFX/UI_Popper", "name": "Right", "anchor": "bottomRight", "at": [-90, 0], "components": [ { "type": "ParticleSystem", "duration": 4.2, "speed": { "min": 900, "max": 2600 }, "bursts": [ { "time": 1.55, "min": 44, "max": 52 }, { "time": 2.45, "min": 44, "max": 52 }, { "time": 3.35, "min": 44, "max": 52 } ] } ] } ] }
