{ "use": "UI/Kit/Button", "name": "RushButton", "size": [208, 216], "look": "UI/Sprites/UI/panel_cream", "style": "StandardText", "fontSize": 36,
  "components": [ { "type": "Button", "looks": { "pressed": "#DDDDDD", "disabled": "#B8B8B8", "disabledSprite": null } } ],
  "change": {
    "Base": { "children": [ { "use": "UI/Kit/Image", "name": "Icon", "at": [0, 26], "size": [120, 120] } ] },
    "Base/Label": { "anchor": "bottom", "at": [0, 46], "size": [176, 52] } },
  "exposes": { "icon": "Base/Icon:Image.sprite" } }
