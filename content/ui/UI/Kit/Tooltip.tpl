{ "name": "Tooltip", "rect": { "pivot": [0.5, 0], "size": [420, 120] },
  "components": [
    { "type": "Image", "sprite": "UI/Sprites/UI/bubble", "raycastTarget": false },
    { "type": "VerticalLayout", "padding": [28, 44, 28, 24], "controlsWidth": true, "controlsHeight": true, "expandsWidth": true },
    { "type": "SizeFitter", "vertical": "Preferred" } ],
  "children": [ { "use": "UI/Kit/Label", "name": "Text", "fontSize": 30 } ],
  "exposes": { "text": "Text:text", "key": "Text:key" } }
