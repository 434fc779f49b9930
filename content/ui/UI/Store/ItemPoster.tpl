{ "use": "UI/Kit/Card", "name": "ItemPoster", "size": [440, 800],
  "components": [ { "type": "StoreItemButton", "button": "Base" } ],
  "change": { "Base": { "components": [ { "type": "Button", "looks": { "disabled": "#F3E9D8" } } ] } },
  "content": [
    { "name": "Tint", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -11], "size": [-22, 360] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFE3A0", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Rays", "size": [900, 900], "sprite": "UI/Sprites/UI/rays", "color": "#FFFFFF80" } ] },
    { "use": "UI/Kit/Image", "name": "Glow", "anchor": "top", "at": [0, -212], "size": [400, 400], "sprite": "UI/Sprites/UI/glow_gold" },
    { "use": "UI/Kit/Image", "name": "IconImage", "anchor": "top", "at": [0, -208], "size": [320, 300], "sprite": "UI/Sprites/Store Icons/icon_workers_2_360" },
    { "use": "UI/Store/Price", "name": "Price", "anchor": "bottom", "at": [0, 80], "size": [328, 100] },
    { "name": "DarkenCard", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "color": "#FFF8EC40", "raycastTarget": false } ] },
    { "use": "UI/Kit/Label", "name": "TitleText", "anchor": "stretchTop", "at": [0, -412], "size": [-40, 64], "text": "HIRE CONTRACTOR", "fontSize": 40 },
    { "use": "UI/Kit/Label", "name": "AmountText", "anchor": "stretchTop", "at": [0, -466], "size": [-40, 48], "text": "2X Collection Rate", "fontSize": 30, "style": "GreenText" },
    { "use": "UI/Kit/Label", "name": "DescriptionText", "anchor": "stretch", "margins": [32, 144, 32, 500], "text": "Double your Elbow Grease collection plus do more jobs!", "fontSize": 30, "style": "GreyText" } ],
  "exposes": { "item": "StoreItemButton.item" } }
