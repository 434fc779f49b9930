{ "name": "FX_Pride",
  "components": [ { "type": "SelfDestruct", "selfDestructTime": 2 }, { "type": "Animator", "controller": "VFX/Pride" } ],
  "children": [
    { "name": "Rays", "scale": 0.01,
      "components": [ { "type": "Renderer", "mesh": "art/lamp_glow", "materials": [ "art/pride" ], "castsShadow": false } ] },
    { "name": "Glints",
      "components": [ { "type": "ParticleSystem", "duration": 1.3, "rate": 18, "shape": "Box", "shapeSize": [0.46, 0.3, 0.1], "shapeOffset": [0, 0.05, -0.3], "life": { "min": 0.35, "max": 0.6 }, "speed": { "min": 0, "max": 0 },
        "size": { "min": 0.025, "max": 0.06 }, "spin": { "min": -60, "max": 60 }, "sizeOverLife": [[0, 0], [0.4, 1, "Out"], [1, 0, "In"]], "startColors": [ "#FFFFFF", "#FFF3B8" ], "sprite": "UI/Sprites/UI/glint" } ] } ] }
