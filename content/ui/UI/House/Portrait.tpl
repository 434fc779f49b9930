{ "name": "Photo", "rect": { "size": [632, 412] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
  "children": [ { "use": "UI/Kit/Image", "name": "houseIcon", "anchor": "stretch", "margins": [10, 10, 10, 10] } ] }
