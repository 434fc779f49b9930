{ "use": "UI/FirstRun/Menu", "name": "Result", "margins": [0, 0, 0, 0], "panelSize": [1600, 876], "title": "HIGHEST OFFER", "key": "firstHouse_bestOffer",
  "change": { "Panel/Header": { "look": "UI/Sprites/UI/header_gold" }, "Panel/Header/Title": { "style": "DarkBrownText" } },
  "content": [
    { "use": "UI/Kit/Sunburst", "name": "Face", "anchor": "topLeft", "at": [336, -188], "size": [672, 376], "color": "#A9E0F2", "change": { "Light": { "anchor": "center", "at": [0, -40] } },
      "children": [ { "use": "UI/BuyerFaces", "name": "winner", "anchor": "bottom", "pivot": [0.5, 0], "at": [0, -8], "size": [420, 420] } ] },
    { "use": "UI/Kit/Image", "name": "Coin", "anchor": "topLeft", "at": [124, -448], "size": [112, 112], "sprite": "UI/Sprites/Misc/icon_capital" },
    { "use": "UI/Kit/Label", "name": "price", "anchor": "topLeft", "at": [404, -448], "size": [416, 112], "align": "MiddleLeft", "fontSize": 96 },
    { "use": "UI/Kit/Label", "name": "TargetLabel", "anchor": "topLeft", "at": [176, -546], "size": [288, 52], "align": "MiddleRight", "fontSize": 34, "style": "GreyText", "key": "targetPrice_label", "text": "Target price" },
    { "use": "UI/Kit/Label", "name": "target", "anchor": "topLeft", "at": [488, -546], "size": [288, 52], "align": "MiddleLeft", "fontSize": 42 },
    { "use": "UI/OfferMatches", "anchor": "topRight", "at": [-408, -362] },
    { "use": "UI/Kit/ButtonGold", "name": "acceptButton", "anchor": "bottomLeft", "at": [336, 56], "size": [672, 112], "key": "acceptOffer_button", "label": "ACCEPT" } ] }
