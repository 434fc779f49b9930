{ "use": "UI/FirstRun/Menu", "name": "Result", "margins": [0, 0, 0, 0], "panelSize": [1600, 876], "title": "HIGHEST OFFER", "key": "firstHouse_bestOffer",
  "change": { "Panel/Header": { "look": "UI/Sprites/UI/header_gold" }, "Panel/Header/Title": { "style": "DarkBrownText" } },
  "content": [
    { "name": "Face", "rect": { "anchor": "topLeft", "at": [240, -176], "size": [480, 352] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#BFE3F2", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [ { "use": "UI/BuyerFaces", "name": "winner", "anchor": "bottom", "pivot": [0.5, 0], "at": [0, -6], "size": [376, 376] } ] },
    { "use": "UI/Kit/Image", "name": "Coin", "anchor": "topLeft", "at": [52, -420], "size": [96, 96], "sprite": "UI/Sprites/Misc/icon_capital" },
    { "use": "UI/Kit/Label", "name": "price", "anchor": "topLeft", "at": [284, -420], "size": [328, 96], "align": "MiddleLeft", "fontSize": 72 },
    { "use": "UI/Kit/Label", "name": "TargetLabel", "anchor": "topLeft", "at": [120, -530], "size": [240, 52], "align": "MiddleLeft", "fontSize": 34, "style": "GreyText", "key": "targetPrice_label", "text": "Target price" },
    { "use": "UI/Kit/Label", "name": "target", "anchor": "topLeft", "at": [380, -530], "size": [200, 52], "align": "MiddleRight", "fontSize": 38 },
    { "use": "UI/OfferMatches", "anchor": "topRight", "at": [-500, -362] },
    { "use": "UI/Kit/ButtonGold", "name": "acceptButton", "anchor": "bottomLeft", "at": [240, 56], "size": [480, 112], "key": "acceptOffer_button", "label": "ACCEPT" } ] }
