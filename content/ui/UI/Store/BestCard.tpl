{ "use": "UI/Store/ItemCard", "name": "BestCard", "size": [812, 392], "iconSize": [540, 405], "shines": true,
  "change": {
    "Base/Tint": { "scale": 0 },
    "Base/Shine": { "components": [ { "type": "Image", "color": "#FFC93C" } ] },
    "Base/Shine/Rays": { "anchor": "left", "at": [250, 0], "size": [1500, 1500], "components": [ { "type": "Image", "color": "#FFF3C8A0" } ] },
    "Base/IconImage": { "anchor": "left", "at": [256, 0] },
    "Base/AmountText": { "anchor": "right", "at": [-172, 104], "size": [308, 112], "fontSize": 92 },
    "Base/TitleText": { "anchor": "right", "at": [-172, 28], "size": [308, 52], "fontSize": 34, "style": "DarkBrownText" },
    "Base/Price": { "anchor": "bottomRight", "at": [-172, 92], "size": [308, 108], "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_cream" } ] },
    "Base/Price/PriceText": { "fontSize": 48 } } }
