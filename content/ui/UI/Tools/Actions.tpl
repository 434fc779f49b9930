{ "name": "Actions", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 24], "size": [-48, 60] },
  "components": [ { "type": "HorizontalLayout", "spacing": 12, "alignment": "Left" } ] }
