{ "name": "Field", "rect": { "size": [400, 200] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ] }
