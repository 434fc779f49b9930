{ "use": "UI/Kit/Card", "name": "Row", "size": [800, 120],
  "change": { "Base": { "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white" } ] } } }
