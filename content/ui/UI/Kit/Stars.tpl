{ "name": "Stars", "rect": { "size": [208, 64] },
  "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 8 } ],
  "children": [
    { "name": "Star0", "rect": { "size": [64, 64] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/star_empty", "color": "#FFE3B8", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Full", "anchor": "stretch", "sprite": "UI/Sprites/UI/star" } ] },
    { "name": "Star1", "rect": { "size": [64, 64] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/star_empty", "color": "#FFE3B8", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Full", "anchor": "stretch", "sprite": "UI/Sprites/UI/star" } ] },
    { "name": "Star2", "rect": { "size": [64, 64] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/star_empty", "color": "#FFE3B8", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Full", "anchor": "stretch", "sprite": "UI/Sprites/UI/star" } ] } ],
  "exposes": { "first": "Star0/Full:active", "second": "Star1/Full:active", "third": "Star2/Full:active" } }
