{ "name": "Line", "rect": { "size": [1800, 44] },
  "components": [ { "type": "HorizontalLayout", "spacing": 2, "controlsWidth": true, "controlsHeight": true, "expandsWidth": true, "expandsHeight": true } ] }
