{ "name": "FX_Pride",
  "components": [ { "type": "SelfDestruct", "selfDestructTime": 2 }, { "type": "Animator", "controller": "VFX/Pride" } ],
  "children": [
    { "name": "Rays", "scale": 0.01,
      "components": [ { "type": "Renderer", "mesh": "art/lamp_glow", "materials": [ "art/pride" ], "castsShadow": false } ] } ] }
