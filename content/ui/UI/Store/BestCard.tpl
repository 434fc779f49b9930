{ "use": "UI/Store/ItemCard", "name": "BestCard", "size": [923, 384], "iconSize": [580, 435], "shines": true,
  "change": {
    "Base": { "children": [
      { "use": "UI/Kit/Image", "name": "Glint0", "anchor": "bottomLeft", "at": [410, 334], "size": [76, 76], "sprite": "UI/Sprites/UI/glint" },
      { "use": "UI/Kit/Image", "name": "Glint1", "anchor": "bottomLeft", "at": [268, 262], "size": [56, 56], "sprite": "UI/Sprites/UI/glint" } ] },
    "Base/Tint": { "scale": 0 },
    "Base/Shine": { "components": [ { "type": "Image", "color": "#7CCBF2" } ] },
    "Base/Shine/Rays": { "anchor": "left", "at": [310, 0], "size": [1500, 1500], "components": [ { "type": "Image", "color": "#FFFFFF80" } ] },
    "Base/Foot": { "anchor": "bottomLeft", "at": [314, 100], "size": [560, 70] },
    "Base/IconImage": { "anchor": "bottomLeft", "at": [314, 4] },
    "Base/AmountText": { "anchor": "right", "at": [-190, 96], "size": [330, 112], "fontSize": 92 },
    "Base/TitleText": { "anchor": "right", "at": [-190, 20], "size": [330, 52], "fontSize": 34, "style": "DarkBrownText" },
    "Base/Price": { "anchor": "bottomRight", "at": [-190, 62], "size": [330, 108] },
    "Base/Price/PriceText": { "fontSize": 48 } } }
