{ "name": "Header", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [48, 148], "at": [0, 36] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/header_teal", "raycastTarget": false } ],
  "children": [
    { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [112, 44, 112, 8], "fontSize": 60, "capitals": true, "font": "Quicksand Heavy", "style": "WhiteText_Outline" } ],
  "exposes": { "title": "Title:text", "key": "Title:key", "look": "Image.sprite" } }
