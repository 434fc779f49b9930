{ "name": "Note", "rect": { "size": [100, 40] },
  "components": [ { "type": "Text", "bestFit": true, "minSize": 12, "maxSize": 20, "wraps": false, "bold": true, "color": "#43352B", "alignment": "MiddleLeft", "markup": false, "raycastTarget": false } ],
  "exposes": { "text": "Text.text", "align": "Text.alignment", "maxSize": "Text.maxSize", "color": "Text.color" } }
