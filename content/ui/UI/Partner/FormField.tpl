{ "name": "FormField", "rect": { "size": [420, 136] },
  "components": [ { "type": "FormInputTextController", "title": "Caption", "errorText": "Error", "input_field": "Input", "frame": "Frame" } ],
  "children": [
    { "use": "UI/Kit/Label", "name": "Caption", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, 0], "size": [-16, 36], "fontSize": 28, "align": "MiddleLeft" },
    { "name": "Frame", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -33], "size": [6, 78] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ] },
    { "use": "UI/Kit/InputField", "name": "Input", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -36], "size": [0, 72] },
    { "use": "UI/Kit/Label", "name": "Error", "active": false, "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -107], "size": [-16, 28], "fontSize": 24, "style": "RedText", "align": "MiddleLeft", "components": [ { "type": "Text", "wraps": false } ] } ],
  "exposes": {
    "caption": "Caption:text", "captionKey": "Caption:key", "hint": "Input:hint", "hintKey": "Input:hintKey",
    "inputName": "FormInputTextController.inputName", "isOptional": "FormInputTextController.isOptional", "limit": "Input:InputField.characterLimit" } }
