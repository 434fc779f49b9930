{ "use": "UI/Store/ItemPoster", "name": "TallPoster",
  "change": {
    "Base": { "children": [ { "use": "UI/Store/Plank", "name": "Board", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 450], "size": [44, 56] } ] },
    "Base/Tint": { "margins": [11, 464, 11, 11] },
    "Base/Glow": { "margins": [-20, 430, -20, -40] },
    "Base/IconImage": { "margins": [16, 462, 16, 16] },
    "Base/TitleText": { "at": [0, 394], "fontSize": 42 },
    "Base/AmountText": { "at": [0, 340], "fontSize": 34 },
    "Base/DescriptionText": { "at": [0, 162], "size": [-56, 140], "fontSize": 34 },
    "Base/Price": { "at": [0, 90], "size": [360, 112] } } }
