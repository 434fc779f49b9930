{ "use": "UI/Kit/ButtonGold", "name": "ConfirmButton",
  "change": {
    "Base": {
      "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 32, "padding": [24, 14, 24, 8], "controlsWidth": true } ],
      "children": [ { "use": "UI/Kit/IconText", "name": "Price", "size": [216, 56], "style": "DarkBrownText", "fontSize": 36 } ] },
    "Base/Label": { "anchor": "center", "size": [100, 60] } },
  "exposes": { "icon": "Base/Price/Icon:Image.sprite" } }
