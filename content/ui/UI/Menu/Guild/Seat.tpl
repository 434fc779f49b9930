{ "name": "Seat", "rect": { "size": [100, 125] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/person", "color": "#FFF8ECD8", "raycastTarget": false } ],
  "children": [ { "use": "UI/Kit/Image", "name": "Plus", "at": [0, -32], "size": [48, 48], "sprite": "UI/Sprites/UI/sign_plus", "color": "#8A5BC8" } ] }
