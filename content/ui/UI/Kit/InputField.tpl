{ "name": "InputField", "rect": { "size": [560, 88] },
  "components": [
    { "type": "InputField", "targetGraphic": ".", "textComponent": "Text", "placeholder": "Placeholder" },
    { "type": "Image", "sprite": "UI/Sprites/UI/inset_white" },
    "Mask" ],
  "children": [
    { "name": "Text", "rect": { "anchor": "stretch", "margins": [28, 8, 28, 12] },
      "components": [ { "type": "Text", "fontSize": 36, "bold": true, "color": "#43352B", "alignment": "MiddleLeft", "markup": false, "wraps": false, "raycastTarget": false } ] },
    { "name": "Placeholder", "rect": { "anchor": "stretch", "margins": [28, 8, 28, 12] },
      "components": [ { "type": "Text", "fontSize": 36, "color": "#A79F94", "alignment": "MiddleLeft", "bestFit": true, "minSize": 18, "maxSize": 36, "raycastTarget": false }, "CMRichTextUIHelper" ] } ],
  "exposes": { "hint": "Placeholder:Text.text", "hintKey": "Placeholder:CMRichTextUIHelper.textID", "text": "InputField.text" } }
