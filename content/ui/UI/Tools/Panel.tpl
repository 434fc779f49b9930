{ "name": "Panel", "rect": { "size": [640, 560] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream" } ],
  "children": [
    { "name": "title", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -20], "size": [-48, 44] },
      "components": [ { "type": "Text", "fontSize": 30, "bold": true, "color": "#43352B", "alignment": "MiddleLeft", "raycastTarget": false } ] } ],
  "exposes": { "title": "title:Text.text" } }
