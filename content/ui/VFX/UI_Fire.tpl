{ "name": "UI_Fire", "rect": { "size": [1, 1] },
  "components": [
    "UIParticleSystem",
    { "type": "ParticleSystem", "unscaledTime": true, "playsAtOnce": false, "duration": 1, "loops": true, "prewarm": true, "rate": 130, "shape": "Frame", "shapeSize": [400, 360, 0], "shapeOffset": [0, -50, 0],
      "life": { "min": 0.5, "max": 0.85 }, "speed": { "min": 180, "max": 420 }, "size": { "min": 120, "max": 190 }, "rotation": { "min": -14, "max": 14 },
      "startColors": [ "#F4572E", "#FA6B2C" ], "sizeOverLife": [[0, 0.3], [0.25, 1, "Out"], [1, 0.1, "In"]], "sprite": "UI/Sprites/UI/flame" } ],
  "children": [
    { "name": "Middle", "rect": { "size": [1, 1] }, "components": [
      "UIParticleSystem",
      { "type": "ParticleSystem", "unscaledTime": true, "playsAtOnce": false, "duration": 1, "loops": true, "prewarm": true, "rate": 110, "shape": "Frame", "shapeSize": [392, 350, 0], "shapeOffset": [0, -60, 0],
        "life": { "min": 0.4, "max": 0.7 }, "speed": { "min": 160, "max": 360 }, "size": { "min": 90, "max": 140 }, "rotation": { "min": -14, "max": 14 },
        "startColors": [ "#FF9A2B", "#FFAA33" ], "sizeOverLife": [[0, 0.3], [0.25, 1, "Out"], [1, 0.1, "In"]], "sprite": "UI/Sprites/UI/flame" } ] },
    { "name": "Heart", "rect": { "size": [1, 1] }, "components": [
      "UIParticleSystem",
      { "type": "ParticleSystem", "unscaledTime": true, "playsAtOnce": false, "duration": 1, "loops": true, "prewarm": true, "rate": 90, "shape": "Frame", "shapeSize": [384, 340, 0], "shapeOffset": [0, -70, 0],
        "life": { "min": 0.35, "max": 0.6 }, "speed": { "min": 120, "max": 300 }, "size": { "min": 60, "max": 100 }, "rotation": { "min": -14, "max": 14 },
        "startColors": [ "#FFD84A", "#FFE98A" ], "sizeOverLife": [[0, 0.3], [0.25, 1, "Out"], [1, 0.1, "In"]], "sprite": "UI/Sprites/UI/flame" } ] } ] }
