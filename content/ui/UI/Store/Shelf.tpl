{ "name": "Shelf", "rect": { "size": [944, 880] },
  "children": [
    { "name": "Sign", "rect": { "anchor": "top", "at": [0, -32], "size": [520, 64] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/pill_brown", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [32, 6, 32, 2], "fontSize": 34, "capitals": true, "style": "WhiteText" } ] },
    { "name": "Goods", "rect": { "anchor": "stretch", "margins": [0, 0, 0, 80] },
      "components": [ { "type": "GridLayout", "cellSize": [288, 392], "spacing": [16, 16], "alignment": "Top" } ] } ],
  "exposes": { "title": "Sign/Title:text", "key": "Sign/Title:key", "signSize": "Sign:rect.size", "goods": "Goods:children", "cellSize": "Goods:GridLayout.cellSize" } }
