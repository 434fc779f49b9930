{ "name": "ButtonName", "rect": { "anchor": "bottom", "at": [0, -4], "size": [232, 56] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/pill_cream" } ],
  "children": [ { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [18, 6, 18, 6], "fontSize": 30, "font": "Quicksand Heavy", "capitals": true } ],
  "exposes": { "text": "Text:text", "key": "Text:key" } }
