{ "name": "TabLine", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -84], "size": [0, 6] },
  "components": [ { "type": "Image", "color": "#FFBB2E", "raycastTarget": false } ] }
