{ "name": "RichLabel", "rect": { "size": [400, 56] },
  "components": [
    { "type": "Text", "alignment": "MiddleLeft", "bold": true, "fontSize": 32, "bestFit": true, "minSize": 18, "maxSize": 32,
      "color": "#43352B", "markup": false, "raycastTarget": false },
    "CMRichTextUIHelper" ],
  "exposes": {
    "text": "CMRichTextUIHelper.originalText", "key": "CMRichTextUIHelper.textID",
    "fontSize": [ "Text.fontSize", "Text.maxSize" ], "align": "Text.alignment" } }
