{ "use": "UI/Kit/Card", "name": "ItemRow", "size": [560, 252],
  "components": [ { "type": "StoreItemButton", "button": "Base" } ],
  "change": { "Base": { "components": [ { "type": "Button", "looks": { "disabled": "#F3E9D8" } } ] } },
  "content": [
    { "use": "UI/Kit/Image", "name": "IconImage", "anchor": "left", "at": [132, 0], "size": [192, 192], "sprite": "UI/Sprites/Store Icons/icon_ticket_1" },
    { "use": "UI/Store/Price", "name": "Price", "anchor": "bottomRight", "at": [-160, 66], "size": [256, 84] },
    { "name": "DarkenCard", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "color": "#FFF8EC40", "raycastTarget": false } ] },
    { "use": "UI/Kit/Label", "name": "AmountText", "anchor": "stretchTop", "at": [110, -58], "size": [-276, 60], "text": "+750", "fontSize": 48 },
    { "use": "UI/Kit/Label", "name": "TitleText", "anchor": "stretchTop", "at": [110, -112], "size": [-276, 44], "text": "50% ELBOW GREASE", "fontSize": 28, "style": "GreyText" } ],
  "exposes": { "item": "StoreItemButton.item" } }
