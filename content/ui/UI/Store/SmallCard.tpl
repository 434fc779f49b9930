{ "use": "UI/Kit/Card", "name": "SmallCard", "size": [317, 356],
  "components": [ { "type": "StoreItemButton", "button": "Base" } ],
  "change": { "Base": { "components": [ { "type": "Button", "looks": { "disabled": "#F3E9D8" } } ] } },
  "content": [
    { "name": "Tint", "rect": { "anchor": "stretch", "margins": [10, 168, 10, 10] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFFFFF00", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Rays", "size": [560, 560], "sprite": "UI/Sprites/UI/rays", "color": "#FFFFFF90" } ] },
    { "use": "UI/Kit/Image", "name": "IconImage", "anchor": "center", "at": [0, 82], "size": [224, 200], "sprite": "UI/Sprites/Store Icons/icon_heart" },
    { "use": "UI/Store/Price", "name": "Price", "anchor": "bottom", "at": [0, 48], "size": [260, 72] },
    { "name": "DarkenCard", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "color": "#FFF8EC40", "raycastTarget": false } ] },
    { "use": "UI/Kit/Label", "name": "AmountText", "anchor": "stretchBottom", "at": [0, 142], "size": [-24, 44], "text": "450", "fontSize": 40 },
    { "use": "UI/Kit/Label", "name": "TitleText", "anchor": "stretchBottom", "at": [0, 100], "size": [-40, 34], "text": "Bottle of Hearts", "fontSize": 28, "style": "GreyText" } ],
  "exposes": { "tint": "Base/Tint:Image.color", "iconSize": "Base/IconImage:rect.size", "item": "StoreItemButton.item" } }
