{ "name": "Price", "rect": { "size": [232, 80] },
  "components": [
    { "type": "Image", "sprite": "UI/Sprites/UI/button_gold", "raycastTarget": false },
    { "type": "HorizontalLayout", "alignment": "Center", "spacing": 8, "padding": [16, 10, 16, 4], "controlsWidth": true } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "heartIcon", "size": [44, 44], "sprite": "UI/Sprites/Store Icons/icon_heart", "components": [ { "type": "LayoutElement", "preferredWidth": 44 } ] },
    { "use": "UI/Kit/Label", "name": "PriceText", "size": [100, 52], "text": "100", "fontSize": 36, "style": "DarkBrownText" } ] }
