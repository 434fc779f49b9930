{ "name": "Line", "rect": { "size": [260, 21] },
  "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 6 } ],
  "children": [
    { "name": "Tile0", "rect": { "size": [21, 21] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "color": "#F4644F", "raycastTarget": false } ] },
    { "name": "Tile1", "rect": { "size": [21, 21] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "color": "#F4644F", "raycastTarget": false } ] },
    { "name": "Tile2", "rect": { "size": [21, 21] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "color": "#F4644F", "raycastTarget": false } ] },
    { "name": "Tile3", "rect": { "size": [21, 21] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "color": "#F4644F", "raycastTarget": false } ] },
    { "name": "Tile4", "rect": { "size": [21, 21] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "color": "#F4644F", "raycastTarget": false } ] } ] }
