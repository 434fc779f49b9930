{ "name": "ButtonRow", "rect": { "size": [816, 104] },
  "components": [ { "type": "HorizontalLayout", "spacing": 24, "alignment": "Bottom" }, { "type": "LayoutElement", "preferredHeight": 116 } ] }
