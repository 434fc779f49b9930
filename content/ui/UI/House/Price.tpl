{ "name": "Price", "rect": { "size": [332, 84] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/pill_brown", "raycastTarget": false } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Coin", "anchor": "left", "at": [44, 8], "size": [112, 112], "sprite": "UI/Sprites/Misc/icon_capital" },
    { "use": "UI/Kit/Label", "name": "priceText", "anchor": "stretch", "margins": [100, 10, 28, 8], "fontSize": 50, "style": "WhiteText" } ] }
