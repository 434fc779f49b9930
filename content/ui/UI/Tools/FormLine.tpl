{ "use": "UI/Tools/Line", "name": "FormLine", "size": [592, 52],
  "children": [
    { "name": "label", "rect": { "size": [280, 52] },
      "components": [ { "type": "Text", "fontSize": 22, "bold": true, "color": "#474645", "alignment": "MiddleLeft", "raycastTarget": false } ] },
    { "name": "Value", "rect": { "size": [300, 52] },
      "components": [ { "type": "HorizontalLayout", "spacing": 8, "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ] } ],
  "exposes": { "label": "label:Text.text", "content": "Value:children" } }
