{ "name": "Image", "rect": { "size": [96, 96] },
  "components": [ { "type": "Image", "keepsAspect": true, "raycastTarget": false } ] }
