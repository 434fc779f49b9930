{ "use": "UI/Kit/Card", "name": "ItemCard", "size": [288, 392],
  "components": [ { "type": "StoreItemButton", "button": "Base" } ],
  "change": { "Base": { "components": [ "Button" ] } },
  "content": [
    { "use": "UI/Kit/Image", "name": "IconImage", "anchor": "top", "at": [0, -104], "size": [184, 168], "sprite": "UI/Sprites/Store Icons/icon_heart" },
    { "use": "UI/Kit/Label", "name": "AmountText", "anchor": "stretchTop", "at": [0, -214], "size": [-32, 56], "text": "450", "fontSize": 44 },
    { "use": "UI/Kit/Label", "name": "TitleText", "anchor": "stretchTop", "at": [0, -260], "size": [-32, 44], "text": "Bottle of Hearts", "fontSize": 26, "style": "GreyText" },
    { "use": "UI/Store/Price", "name": "Price", "anchor": "bottom", "at": [0, 62] },
    { "name": "DarkenCard", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "color": "#FFF8EC70", "raycastTarget": false } ] } ],
  "exposes": { "item": "StoreItemButton.item" } }
