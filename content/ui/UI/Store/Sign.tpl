{ "name": "Sign", "rect": { "size": [440, 64] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/pill_brown", "raycastTarget": false } ],
  "children": [ { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [32, 6, 32, 2], "fontSize": 36, "capitals": true, "style": "WhiteText" } ],
  "exposes": { "title": "Title:text", "key": "Title:key" } }
