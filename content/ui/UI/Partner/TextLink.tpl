{ "use": "UI/Kit/Label", "name": "TextLink", "size": [400, 72], "fontSize": 30,
  "components": [ { "type": "Text", "raycastTarget": true, "color": "#147E74" }, { "type": "CMTextUIHelper", "ColorOverride": true },
    { "type": "Button", "targetGraphic": ".", "onClick": [ "AudioComponent.PlaySound_Click" ] }, "AudioComponent" ],
  "exposes": { "action": "Button.onClick" } }
