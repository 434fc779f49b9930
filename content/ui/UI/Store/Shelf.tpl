{ "name": "Shelf", "rect": { "size": [944, 880] },
  "children": [
    { "use": "UI/Store/Sign", "name": "Sign", "anchor": "top", "at": [0, -32] },
    { "name": "Goods", "rect": { "anchor": "stretch", "margins": [0, 0, 0, 80] },
      "components": [ { "type": "GridLayout", "cellSize": [288, 392], "spacing": [16, 16], "alignment": "Top" } ] } ],
  "exposes": { "title": "Sign/Title:text", "key": "Sign/Title:key", "signSize": "Sign:rect.size", "goods": "Goods:children", "cellSize": "Goods:GridLayout.cellSize" } }
