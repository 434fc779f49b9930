{ "name": "StarsPlate", "rect": { "anchor": "top", "at": [0, 36], "size": [204, 68] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/pill_cream", "raycastTarget": false } ] }
