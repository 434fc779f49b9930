{ "use": "VFX/UI_Popper", "name": "UI_Cannon",
  "children": [
    { "name": "Dots", "rect": { "size": [1, 1] },
      "components": [
        "UIParticleSystem",
        { "type": "ParticleSystem", "unscaledTime": true, "duration": 0.2, "bursts": [ { "min": 24, "max": 28 } ], "shape": "Cone", "angle": 36, "shapeSize": [60, 10, 0],
          "life": { "min": 1.6, "max": 2.8 }, "speed": { "min": 900, "max": 3300 }, "gravity": 900, "drag": 1.6, "size": { "min": 10, "max": 28 }, "tumble": { "min": 100, "max": 500 },
          "startColors": [ "#FFCB3D", "#FFFFFF", "#FF7B6C", "#2BC0B0" ], "sizeOverLife": [[0, 0.4], [0.05, 1], [0.8, 1], [1, 0]], "sprite": "UI/Sprites/UI/disc" } ] },
    { "name": "Streamers", "rect": { "size": [1, 1] },
      "components": [
        "UIParticleSystem",
        { "type": "ParticleSystem", "unscaledTime": true, "duration": 0.2, "bursts": [ { "min": 10, "max": 12 } ], "shape": "Cone", "angle": 30, "shapeSize": [60, 10, 0],
          "life": { "min": 2, "max": 3 }, "speed": { "min": 1300, "max": 3000 }, "gravity": 800, "drag": 1.6, "size": { "min": 54, "max": 96 }, "rotation": { "min": 0, "max": 360 }, "spin": { "min": -160, "max": 160 },
          "startColors": [ "#FF6F5E", "#FFCB3D", "#1FB0A2", "#9B6BD6" ], "sizeOverLife": [[0, 0.4], [0.05, 1], [0.8, 1], [1, 0]], "sprite": "UI/Sprites/UI/streamer" } ] } ] }
