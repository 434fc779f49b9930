{ "name": "Label", "rect": { "size": [400, 56] },
  "components": [
    { "type": "Text", "alignment": "MiddleCenter", "bold": true, "minSize": 18, "raycastTarget": false },
    { "type": "CMTextUIHelper", "currentTextType": "TertiaryInformation" } ],
  "exposes": {
    "text": "CMTextUIHelper.originalText", "key": "CMTextUIHelper.textID", "style": "CMTextUIHelper.currentColorType",
    "fontSize": "CMTextUIHelper.fontSize", "align": "Text.alignment", "bold": "Text.bold", "font": "Text.font" } }
