{ "name": "ButtonRow", "rect": { "size": [816, 104] },
  "components": [ { "type": "HorizontalLayout", "spacing": 24, "alignment": "Center" }, { "type": "LayoutElement", "preferredHeight": 104 } ] }
