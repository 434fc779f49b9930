{ "name": "FX_OpenHouse_BeamGlow_1",
  "components": [ { "type": "ParticleSystem", "loops": true, "prewarm": true, "rate": 9, "shape": "Box", "shapeOffset": [0, 1, 0], "shapeSize": [15, 1, 15],
    "life": { "min": 2.4, "max": 4 }, "speed": { "min": 1.6, "max": 3 }, "size": { "min": 0.3, "max": 0.7 },
    "startColors": [ "#FFE9A8", "#FFD870", "#FFFFFF" ], "colors": [ "#FFFFFF00", "#FFFFFFFF", "#FFFFFFFF", "#FFFFFF00" ] } ] }
