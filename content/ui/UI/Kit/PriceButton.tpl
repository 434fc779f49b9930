{ "use": "UI/Kit/Button", "name": "PriceButton", "look": "UI/Sprites/UI/button_gold", "style": "DarkBrownText", "size": [240, 96],
  "change": { "Base": {
      "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 8, "padding": [20, 14, 20, 8], "controlsWidth": true, "reversed": true } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Icon", "size": [52, 52], "components": [ { "type": "LayoutElement", "preferredWidth": 52 } ] } ] },
    "Base/Label": { "anchor": "center", "size": [100, 60] } },
  "exposes": { "icon": "Base/Icon:Image.sprite", "price": "Base/Label:text" } }
