{ "use": "UI/Kit/Card", "name": "ItemRow", "size": [560, 252],
  "components": [ { "type": "StoreItemButton", "button": "Base" } ],
  "change": { "Base": { "components": [ { "type": "Button", "looks": { "disabled": "#FFFFFF" } } ] } },
  "content": [
    { "name": "DarkenCard", "active": false, "rect": { "anchor": "stretch", "margins": [6, 6, 6, 6] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#D3EEFA", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Sign", "anchor": "bottomRight", "at": [-262, 60], "size": [60, 60], "sprite": "UI/Sprites/UI/sign_check", "color": "#1F9A8E" } ] },
    { "use": "UI/Kit/Image", "name": "IconImage", "anchor": "left", "at": [132, 0], "size": [192, 192], "sprite": "UI/Sprites/Store Icons/icon_ticket_1" },
    { "use": "UI/Store/Price", "name": "Price", "anchor": "bottomRight", "at": [-160, 66], "size": [256, 84] },
    { "use": "UI/Kit/Label", "name": "AmountText", "anchor": "stretchTop", "at": [110, -58], "size": [-276, 60], "text": "+750", "fontSize": 48 },
    { "use": "UI/Kit/Label", "name": "TitleText", "anchor": "stretchTop", "at": [110, -112], "size": [-276, 44], "text": "50% ELBOW GREASE", "fontSize": 28, "style": "GreyText" } ],
  "exposes": { "item": "StoreItemButton.item", "off": "Base/DarkenCard:Image.color", "sign": "Base/DarkenCard/Sign:Image.sprite", "signColor": "Base/DarkenCard/Sign:Image.color" } }
