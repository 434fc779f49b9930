{ "use": "UI/Kit/Popup", "name": "OfferPanel", "panelSize": [1280, 840], "closesByTapOutside": true,
  "components": [ { "type": "OfferPanelUIScript", "newOfferName": "Panel/Header/Title" } ],
  "content": [
    { "name": "Face", "rect": { "anchor": "topLeft", "at": [212, -156], "size": [264, 264] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#BFE3F2", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [ { "use": "UI/AvatarLook", "name": "offerAvatar", "anchor": "stretch" } ] },
    { "use": "UI/Kit/Image", "name": "Ring", "anchor": "topLeft", "at": [212, -156], "size": [276, 276], "sprite": "UI/Sprites/UI/ring" },
    { "use": "UI/Kit/Image", "name": "Coin", "anchor": "topLeft", "at": [76, -338], "size": [72, 72], "sprite": "UI/Sprites/Misc/icon_capital" },
    { "use": "UI/Kit/Label", "name": "newOfferPrice", "anchor": "topLeft", "at": [260, -338], "size": [280, 80], "align": "MiddleLeft", "fontSize": 56 },
    { "use": "UI/Kit/Label", "name": "ProfitLabel", "anchor": "topLeft", "at": [132, -414], "size": [200, 48], "align": "MiddleLeft", "fontSize": 28, "style": "GreyText", "key": "profit_label", "text": "Profit" },
    { "use": "UI/Kit/Label", "name": "newOfferProfit", "anchor": "topLeft", "at": [324, -414], "size": [160, 48], "align": "MiddleRight", "fontSize": 32 },
    { "use": "UI/Kit/Label", "name": "TargetLabel", "anchor": "topLeft", "at": [132, -464], "size": [200, 48], "align": "MiddleLeft", "fontSize": 28, "style": "GreyText", "key": "targetPrice_label", "text": "Target price" },
    { "use": "UI/Kit/Label", "name": "targetOfferPrice", "anchor": "topLeft", "at": [324, -464], "size": [160, 48], "align": "MiddleRight", "fontSize": 32 },
    { "use": "UI/Kit/Label", "name": "newOfferBonus", "anchor": "topLeft", "at": [212, -512], "size": [360, 44], "fontSize": 26, "style": "GreenText" },

    { "use": "UI/Kit/Field", "name": "Matches", "anchor": "topRight", "at": [-376, -276], "size": [752, 536],
      "children": [
        { "use": "UI/Kit/Label", "name": "Wanted", "anchor": "topLeft", "at": [148, -32], "size": [272, 40], "fontSize": 25, "style": "GreyText", "key": "buyersWant_label", "text": "Buyers want" },
        { "use": "UI/Kit/Label", "name": "Has", "anchor": "topRight", "at": [-148, -32], "size": [272, 40], "fontSize": 25, "style": "GreyText", "key": "houseHas_label", "text": "Your house" },
        { "use": "UI/OfferMatch", "name": "budgetMatch", "anchor": "top", "at": [0, -132] },
        { "use": "UI/OfferMatch", "name": "sizeMatch", "anchor": "top", "at": [0, -290] },
        { "use": "UI/OfferMatch", "name": "styleMatch", "anchor": "top", "at": [0, -448] } ] },
    { "use": "UI/Kit/ButtonGold", "name": "acceptOfferButton", "anchor": "bottom", "at": [0, 52], "size": [440, 116], "key": "acceptOffer_button", "label": "ACCEPT", "onClick": "OfferPanelUIScript.AcceptOffer" },
    { "use": "UI/Kit/Spinner", "name": "loadingIcon", "active": false, "anchor": "bottom", "at": [290, 52] } ] }
