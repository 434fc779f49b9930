{ "name": "FormLine", "rect": { "size": [592, 52] },
  "children": [
    { "name": "label", "rect": { "anchor": "stretch", "margins": [0, 0, 310, 0] },
      "components": [ { "type": "Text", "fontSize": 22, "bold": true, "color": "#43352B", "alignment": "MiddleLeft", "raycastTarget": false } ] },
    { "name": "Value", "rect": { "anchor": "stretch", "margins": [290, 0, 0, 0] },
      "components": [ { "type": "HorizontalLayout", "spacing": 8, "controlsWidth": true, "controlsHeight": true, "expandsWidth": true, "expandsHeight": true } ] } ],
  "exposes": { "label": "label:Text.text", "content": "Value:children" } }
