{ "use": "UI/Tools/FormLine", "name": "ShortFormLine", "size": [376, 46],
  "change": { "label": { "rect": { "margins": [0, 0, 250, 0] } }, "Value": { "rect": { "margins": [130, 0, 0, 0] } } } }
