{ "name": "Plank", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [44, 56] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plank", "raycastTarget": false } ] }
