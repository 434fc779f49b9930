{ "use": "UI/Tools/Cell", "name": "TableCell", "components": [ { "type": "LayoutElement", "preferredWidth": 0 } ],
  "change": { "Text": { "components": [ { "type": "Text", "wraps": true, "alignment": "UpperLeft" } ], "margins": [8, 2, 6, 9] } } }
