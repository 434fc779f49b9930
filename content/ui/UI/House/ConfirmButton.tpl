{ "use": "UI/Kit/ButtonGold", "name": "ConfirmButton",
  "change": {
    "Base": { "children": [ { "use": "UI/Kit/IconText", "name": "Price", "anchor": "right", "at": [-124, 2], "size": [216, 56], "style": "DarkBrownText", "fontSize": 36 } ] },
    "Base/Label": { "margins": [24, 18, 240, 10] } },
  "exposes": { "icon": "Base/Price/Icon:Image.sprite" } }
