{ "use": "UI/Store/ItemCard", "name": "BestCard", "size": [923, 384], "iconSize": [580, 435], "shines": true,
  "change": {
    "Base/Tint": { "scale": 0 },
    "Base/Shine": { "components": [ { "type": "Image", "color": "#7CCBF2" } ] },
    "Base/Shine/Rays": { "anchor": "left", "at": [310, 0], "size": [1500, 1500], "components": [ { "type": "Image", "color": "#FFFFFF80" } ] },
    "Base/IconImage": { "anchor": "left", "at": [334, -10] },
    "Base/AmountText": { "anchor": "right", "at": [-190, 104], "size": [330, 112], "fontSize": 92 },
    "Base/TitleText": { "anchor": "right", "at": [-190, 28], "size": [330, 52], "fontSize": 34, "style": "DarkBrownText" },
    "Base/Price": { "anchor": "bottomRight", "at": [-190, 88], "size": [330, 108], "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold" } ] },
    "Base/Price/PriceText": { "fontSize": 48 } } }
