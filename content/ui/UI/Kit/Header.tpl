{ "name": "Header", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [-16, 96], "at": [0, -8] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/tab_teal", "raycastTarget": false } ],
  "children": [
    { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [112, 6, 112, 0], "fontSize": 52, "style": "WhiteText_Outline" } ],
  "exposes": { "title": "Title:text", "key": "Title:key", "look": "Image.sprite" } }
