{ "name": "Seat", "rect": { "size": [64, 64] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#FFFFFF", "raycastTarget": false } ],
  "children": [ { "use": "UI/Kit/Image", "name": "Plus", "size": [36, 36], "sprite": "UI/Sprites/UI/sign_plus", "color": "#8A5BC8" } ] }
