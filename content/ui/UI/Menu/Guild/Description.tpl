{ "use": "UI/Kit/InputField", "name": "Description", "size": [640, 260], "hint": "Tell others what you like", "hintKey": "guildDescription_hint",
  "components": [ { "type": "InputField", "characterLimit": 200, "looks": { "disabled": "#FFFFFF" } } ],
  "change": {
    "Text": { "rect": { "anchor": "stretch", "margins": [28, 16, 28, 20] }, "components": [ { "type": "Text", "alignment": "UpperLeft", "wraps": true, "fontSize": 34, "bestFit": true, "minSize": 24, "maxSize": 34 } ] },
    "Placeholder": { "rect": { "anchor": "stretch", "margins": [28, 16, 28, 20] }, "components": [ { "type": "Text", "alignment": "UpperLeft" } ] } } }
