{ "name": "Stack", "rect": { "size": [816, 100] },
  "components": [ { "type": "VerticalLayout", "spacing": 28, "alignment": "Top", "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
  "exposes": { "spacing": "VerticalLayout.spacing" } }
