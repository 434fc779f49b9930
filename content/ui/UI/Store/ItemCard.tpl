{ "use": "UI/Kit/Card", "name": "ItemCard", "size": [288, 392],
  "components": [ { "type": "StoreItemButton", "button": "Base" } ],
  "change": { "Base": { "components": [ { "type": "Button", "looks": { "disabled": "#F3E9D8" } } ] } },
  "content": [
    { "name": "Tint", "rect": { "anchor": "stretch", "margins": [10, 16, 10, 10] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFE6DF", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Rays", "anchor": "top", "at": [0, -96], "size": [760, 760], "sprite": "UI/Sprites/UI/rays", "color": "#FFFFFF80" } ] },
    { "name": "Shine", "active": false, "rect": { "anchor": "stretch", "margins": [10, 12, 10, 10] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFEFC2", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Rays", "anchor": "top", "at": [0, -94], "size": [560, 560], "sprite": "UI/Sprites/UI/rays", "color": "#FFCB3D70" } ] },
    { "use": "UI/Kit/Image", "name": "IconImage", "anchor": "top", "at": [0, -106], "size": [184, 168], "sprite": "UI/Sprites/Store Icons/icon_heart" },
    { "use": "UI/Store/Price", "name": "Price", "anchor": "bottom", "at": [0, 56], "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_cream" } ] },
    { "name": "DarkenCard", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "color": "#FFF8EC40", "raycastTarget": false } ] },
    { "use": "UI/Kit/Label", "name": "AmountText", "anchor": "stretchTop", "at": [0, -226], "size": [-32, 56], "text": "450", "fontSize": 48 },
    { "use": "UI/Kit/Label", "name": "TitleText", "anchor": "stretchTop", "at": [0, -267], "size": [-32, 40], "text": "Bottle of Hearts", "fontSize": 28, "style": "DarkBrownText" } ],
  "exposes": { "tint": "Base/Tint:Image.color", "iconSize": "Base/IconImage:rect.size", "item": "StoreItemButton.item", "shines": "Base/Shine:active" } }
