{ "name": "UI_Fire", "rect": { "size": [1, 1] },
  "components": [
    "UIParticleSystem",
    { "type": "ParticleSystem", "unscaledTime": true, "playsAtOnce": false, "duration": 1, "loops": true, "prewarm": true, "rate": 150, "shape": "Frame", "shapeSize": [384, 320, 0], "shapeOffset": [0, -20, 0],
      "life": { "min": 0.5, "max": 0.85 }, "speed": { "min": 180, "max": 420 }, "size": { "min": 130, "max": 210 }, "rotation": { "min": -12, "max": 12 },
      "startColors": [ "#E8402A" ], "sizeOverLife": [[0, 0.3], [0.25, 1, "Out"], [1, 0.1, "In"]], "sprite": "UI/Sprites/UI/flame" } ],
  "children": [
    { "name": "Middle", "rect": { "size": [1, 1] }, "components": [
      "UIParticleSystem",
      { "type": "ParticleSystem", "unscaledTime": true, "playsAtOnce": false, "duration": 1, "loops": true, "prewarm": true, "rate": 150, "shape": "Frame", "shapeSize": [376, 320, 0], "shapeOffset": [0, -10, 0],
        "life": { "min": 0.4, "max": 0.7 }, "speed": { "min": 160, "max": 360 }, "size": { "min": 112, "max": 176 }, "rotation": { "min": -12, "max": 12 },
        "startColors": [ "#FF8A1F" ], "sizeOverLife": [[0, 0.3], [0.25, 1, "Out"], [1, 0.1, "In"]], "sprite": "UI/Sprites/UI/flame" } ] },
    { "name": "Heart", "rect": { "size": [1, 1] }, "components": [
      "UIParticleSystem",
      { "type": "ParticleSystem", "unscaledTime": true, "playsAtOnce": false, "duration": 1, "loops": true, "prewarm": true, "rate": 120, "shape": "Frame", "shapeSize": [364, 320, 0], "shapeOffset": [0, -2, 0],
        "life": { "min": 0.35, "max": 0.6 }, "speed": { "min": 120, "max": 300 }, "size": { "min": 80, "max": 130 }, "rotation": { "min": -12, "max": 12 },
        "startColors": [ "#FFD84A" ], "sizeOverLife": [[0, 0.3], [0.25, 1, "Out"], [1, 0.1, "In"]], "sprite": "UI/Sprites/UI/flame" } ] } ] }
