{ "use": "UI/Tools/PickList", "name": "PieceList",
  "change": {
    "List/Viewport/Content/row": {
      "rect": { "size": [340, 80] },
      "children": [ { "name": "icon", "rect": { "anchor": "left", "pivot": [0, 0.5], "at": [6, 0], "size": [76, 76] }, "components": [ { "type": "RawImage", "raycastTarget": false } ] } ] },
    "List/Viewport/Content/row/label": { "rect": { "margins": [88, 2, 8, 2] }, "components": [ { "type": "Text", "wraps": true } ] } } }
