{ "name": "Joint", "rect": { "size": [8, 5000] }, "components": [ { "type": "Image", "color": "#224F49", "raycastTarget": false } ] }
