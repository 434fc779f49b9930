{ "name": "Header", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [-22, 104], "at": [0, -11] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/header_teal", "raycastTarget": false } ],
  "children": [
    { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [112, 12, 112, 4], "fontSize": 52, "style": "WhiteText_Outline" } ],
  "exposes": { "title": "Title:text", "key": "Title:key", "look": "Image.sprite" } }
