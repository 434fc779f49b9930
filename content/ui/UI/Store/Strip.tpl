{ "use": "UI/Kit/Card", "name": "Strip", "size": [264, 96],
  "components": [ { "type": "StoreItemButton", "button": "Base" } ],
  "change": { "Base": { "components": [ { "type": "Button", "looks": { "disabled": "#FFFFFF00" } } ] } },
  "content": [
    { "use": "UI/Kit/Image", "name": "IconImage", "anchor": "left", "at": [50, 4], "size": [72, 72], "sprite": "UI/Sprites/Store Icons/icon_tears02" },
    { "name": "DarkenCard", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFF9EE80", "raycastTarget": false } ] },
    { "use": "UI/Kit/Label", "name": "AmountText", "anchor": "stretch", "margins": [88, 44, 16, 10], "text": "+750", "fontSize": 32, "align": "MiddleLeft" },
    { "name": "TitleText", "active": false, "rect": { "size": [1, 1] }, "components": [ "Text", "CMTextUIHelper" ] },
    { "name": "Price", "rect": { "anchor": "stretch", "margins": [88, 12, 16, 46] }, "components": [ { "type": "HorizontalLayout", "alignment": "Left", "spacing": 6, "controlsWidth": true } ], "children": [
      { "use": "UI/Kit/Image", "name": "heartIcon", "size": [32, 32], "sprite": "UI/Sprites/Store Icons/icon_heart", "components": [ { "type": "LayoutElement", "preferredWidth": 32 } ] },
      { "use": "UI/Kit/Label", "name": "PriceText", "size": [60, 38], "text": "4", "fontSize": 30, "style": "GreyText" } ] } ],
  "exposes": { "item": "StoreItemButton.item" } }
