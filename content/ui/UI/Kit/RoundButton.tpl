{ "use": "UI/Kit/Button", "name": "RoundButton", "size": [112, 112], "look": "UI/Sprites/UI/round_cream",
  "components": [ { "type": "Button", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF", "disabledSprite": "UI/Sprites/UI/round_grey" } } ],
  "change": {
    "Base": { "children": [ { "use": "UI/Kit/Image", "name": "Icon", "rect": { "anchor": "center", "at": [0, 3], "size": [84, 84] } } ] },
    "Base/Label": { "active": false } },
  "exposes": { "icon": "Base/Icon:Image.sprite", "iconSize": "Base/Icon:rect.size" } }
