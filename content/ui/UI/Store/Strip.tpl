{ "use": "UI/Kit/Card", "name": "Strip", "size": [317, 64],
  "components": [ { "type": "StoreItemButton", "button": "Base" } ],
  "change": { "Base": { "components": [ { "type": "Button", "looks": { "disabled": "#FFFFFF00" } } ] } },
  "content": [
    { "use": "UI/Kit/Image", "name": "IconImage", "anchor": "left", "at": [48, 2], "size": [56, 56], "sprite": "UI/Sprites/Store Icons/icon_tears02" },
    { "name": "DarkenCard", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFF9EE80", "raycastTarget": false } ] },
    { "use": "UI/Kit/Label", "name": "AmountText", "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [84, 0], "size": [100, -16], "text": "+750", "fontSize": 30, "align": "MiddleLeft" },
    { "name": "TitleText", "active": false, "rect": { "size": [1, 1] }, "components": [ "Text", "CMTextUIHelper" ] },
    { "name": "Price", "rect": { "anchor": "stretch", "margins": [188, 8, 20, 12] }, "components": [ { "type": "HorizontalLayout", "alignment": "Right", "spacing": 6, "controlsWidth": true } ], "children": [
      { "use": "UI/Kit/Image", "name": "heartIcon", "size": [32, 32], "sprite": "UI/Sprites/Store Icons/icon_heart", "components": [ { "type": "LayoutElement", "preferredWidth": 32 } ] },
      { "use": "UI/Kit/Label", "name": "PriceText", "size": [60, 38], "text": "4", "fontSize": 28, "style": "GreyText" } ] } ],
  "exposes": { "item": "StoreItemButton.item" } }
