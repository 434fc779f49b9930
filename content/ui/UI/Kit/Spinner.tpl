{ "name": "Spinner", "rect": { "size": [96, 96] },
  "components": [ { "type": "Animator", "controller": "UI/Kit/Spinner", "unscaled": true } ],
  "children": [ { "use": "UI/Kit/Image", "name": "Wheel", "anchor": "stretch", "sprite": "UI/Sprites/UI/spinner" } ] }
