{ "name": "Bar", "rect": { "size": [0, 68] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#F4EFE6" }, { "type": "HorizontalLayout", "spacing": 6, "padding": [8, 8, 4, 4], "alignment": "Left" } ] }
