{ "use": "UI/Kit/Card", "name": "ItemPoster", "size": [440, 800],
  "components": [ { "type": "StoreItemButton", "button": "Base" } ],
  "change": { "Base": { "components": [ { "type": "Button", "looks": { "disabled": "#F3E9D8" } } ] } },
  "content": [
    { "name": "Tint", "rect": { "anchor": "stretch", "margins": [11, 344, 11, 11] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFE3A0", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Rays", "size": [1100, 1100], "sprite": "UI/Sprites/UI/rays", "color": "#FFFFFF80" } ] },
    { "use": "UI/Kit/Image", "name": "Glow", "anchor": "stretch", "margins": [-20, 300, -20, -40], "sprite": "UI/Sprites/UI/glow_gold" },
    { "use": "UI/Kit/Image", "name": "IconImage", "anchor": "stretch", "margins": [32, 368, 32, 36], "sprite": "UI/Sprites/Store Icons/icon_workers_2_360" },
    { "use": "UI/Store/Price", "name": "Price", "anchor": "bottom", "at": [0, 80], "size": [328, 100] },
    { "name": "DarkenCard", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "color": "#FFF8EC40", "raycastTarget": false } ] },
    { "use": "UI/Kit/Label", "name": "TitleText", "anchor": "stretchBottom", "at": [0, 300], "size": [-40, 64], "text": "HIRE CONTRACTOR", "fontSize": 40 },
    { "use": "UI/Kit/Label", "name": "AmountText", "anchor": "stretchBottom", "at": [0, 250], "size": [-40, 44], "text": "2X Collection Rate", "fontSize": 30, "style": "GreenText" },
    { "use": "UI/Kit/Label", "name": "DescriptionText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 138], "size": [-64, 88], "text": "Double your Elbow Grease collection plus do more jobs!", "fontSize": 30, "style": "GreyText" } ],
  "exposes": { "item": "StoreItemButton.item" } }
