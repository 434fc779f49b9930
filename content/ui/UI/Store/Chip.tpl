{ "use": "UI/Kit/Card", "name": "Chip", "size": [317, 180],
  "components": [ { "type": "StoreItemButton", "button": "Base" } ],
  "change": { "Base": { "components": [ "Button" ] } },
  "content": [
    { "name": "Ground", "rect": { "anchor": "stretch", "margins": [10, 10, 10, 10] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#E9DDF8", "raycastTarget": false } ] },
    { "use": "UI/Kit/Label", "name": "TitleText", "anchor": "stretchTop", "at": [0, -34], "size": [-36, 40], "text": "MYSTERY CRATE", "capitals": true, "fontSize": 28 },
    { "use": "UI/Kit/Image", "name": "IconImage", "anchor": "left", "at": [82, -20], "size": [136, 124], "sprite": "UI/Sprites/Store Icons/icon_ticket_1" },
    { "use": "UI/Store/Price", "name": "Price", "anchor": "right", "at": [-88, -24], "size": [144, 72], "change": { "PriceText": { "fontSize": 32 }, "heartIcon": { "size": [36, 36], "components": [ { "type": "LayoutElement", "preferredWidth": 36 } ] } } },
    { "name": "DarkenCard", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "color": "#FFF8EC70", "raycastTarget": false } ] } ],
  "exposes": { "item": "StoreItemButton.item" } }
