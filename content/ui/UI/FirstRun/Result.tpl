{ "use": "UI/FirstRun/Menu", "name": "Result", "panelSize": [1280, 840], "title": "HIGHEST OFFER", "key": "firstHouse_bestOffer",
  "change": { "Panel/Header": { "look": "UI/Sprites/UI/header_gold" }, "Panel/Header/Title": { "style": "DarkBrownText" } },
  "content": [
    { "name": "Face", "rect": { "anchor": "topLeft", "at": [212, -146], "size": [396, 284] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#BFE3F2", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [ { "use": "UI/BuyerFaces", "name": "winner", "anchor": "bottom", "pivot": [0.5, 0], "size": [280, 280] } ] },
    { "use": "UI/Kit/Image", "name": "Coin", "anchor": "topLeft", "at": [76, -354], "size": [84, 84], "sprite": "UI/Sprites/Misc/icon_capital" },
    { "use": "UI/Kit/Label", "name": "price", "anchor": "topLeft", "at": [268, -354], "size": [272, 88], "align": "MiddleLeft", "fontSize": 64 },
    { "use": "UI/Kit/Label", "name": "TargetLabel", "anchor": "topLeft", "at": [132, -444], "size": [200, 48], "align": "MiddleLeft", "fontSize": 28, "style": "GreyText", "key": "targetPrice_label", "text": "Target price" },
    { "use": "UI/Kit/Label", "name": "target", "anchor": "topLeft", "at": [324, -444], "size": [160, 48], "align": "MiddleRight", "fontSize": 32 },
    { "use": "UI/Kit/Field", "name": "Matches", "anchor": "topRight", "at": [-376, -276], "size": [752, 536],
      "children": [
        { "use": "UI/Kit/Label", "name": "Wanted", "anchor": "topLeft", "at": [130, -30], "size": [236, 40], "fontSize": 25, "style": "GreyText", "key": "buyersWant_label", "text": "Buyers want" },
        { "use": "UI/Kit/Label", "name": "Has", "anchor": "topLeft", "at": [568, -30], "size": [200, 40], "fontSize": 25, "style": "GreyText", "key": "houseHas_label", "text": "Your house" },
        { "use": "UI/OfferMatch", "name": "budgetMatch", "anchor": "top", "at": [0, -130], "titleKey": "budget_label", "title": "Budget" },
        { "use": "UI/OfferMatch", "name": "sizeMatch", "anchor": "top", "at": [0, -290], "titleKey": "family_label", "title": "Family" },
        { "use": "UI/OfferMatch", "name": "styleMatch", "anchor": "top", "at": [0, -450], "titleKey": "style_label", "title": "Style" } ] },
    { "use": "UI/Kit/ButtonGold", "name": "acceptButton", "anchor": "bottom", "at": [0, 52], "size": [440, 116], "key": "acceptOffer_button", "label": "ACCEPT" } ] }
