{ "name": "Seat", "rect": { "size": [96, 96] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#FFF8ECD0", "raycastTarget": false } ],
  "children": [ { "use": "UI/Kit/Image", "name": "Plus", "size": [52, 52], "sprite": "UI/Sprites/UI/sign_plus", "color": "#9B6BD6" } ] }
