{ "use": "UI/Kit/Popup", "name": "OfferPanel", "panelSize": [1600, 876], "closesByTapOutside": true,
  "components": [ { "type": "OfferPanelUIScript", "newOfferName": "Panel/Header/Title" } ],
  "change": { "Panel": { "components": [ { "type": "Button", "looks": { "pressed": "#FFFFFF", "disabled": "#FFFFFF" }, "onClick": "OfferPanelUIScript.OnSkipAnimationTapped" } ] } },
  "content": [
    { "use": "UI/Kit/Sunburst", "name": "Face", "anchor": "topLeft", "at": [336, -188], "size": [672, 376], "color": "#A9E0F2", "change": { "Light": { "anchor": "center", "at": [0, -40] } },
      "children": [ { "use": "UI/BuyerFaces", "name": "offerAvatar", "anchor": "bottom", "pivot": [0.5, 0], "at": [0, -8], "size": [420, 420] } ] },
    { "name": "Target", "rect": { "anchor": "topLeft", "at": [128, -50], "size": [216, 64] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/strip", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [38, 2], "size": [50, 50], "sprite": "UI/Sprites/Things/target" },
        { "use": "UI/Kit/Label", "name": "targetOfferPrice", "anchor": "stretch", "margins": [68, 6, 16, 6], "fontSize": 34 } ] },
    { "use": "UI/Kit/Image", "name": "Coin", "anchor": "topLeft", "at": [124, -448], "size": [112, 112], "sprite": "UI/Sprites/Misc/icon_capital" },
    { "use": "UI/Kit/Label", "name": "newOfferPrice", "anchor": "topLeft", "at": [404, -448], "size": [416, 112], "align": "MiddleLeft", "fontSize": 96 },
    { "use": "UI/Kit/Label", "name": "ProfitLabel", "anchor": "topLeft", "at": [176, -540], "size": [288, 52], "align": "MiddleRight", "fontSize": 36, "style": "GreyText", "key": "profit_label", "text": "Profit" },
    { "use": "UI/Kit/Label", "name": "newOfferProfit", "anchor": "topLeft", "at": [488, -540], "size": [288, 52], "align": "MiddleLeft", "fontSize": 42 },
    { "use": "UI/Kit/Label", "name": "newOfferBonus", "anchor": "topLeft", "at": [336, -586], "size": [640, 44], "fontSize": 32, "style": "GreenText" },

    { "use": "UI/OfferMatches", "anchor": "topRight", "at": [-408, -362] },
    { "use": "UI/Kit/ButtonGold", "name": "acceptOfferButton", "anchor": "bottomLeft", "at": [336, 56], "size": [672, 112], "fontSize": 56, "key": "acceptOffer_button", "label": "ACCEPT", "onClick": "OfferPanelUIScript.AcceptOffer" },
    { "use": "UI/Kit/Spinner", "name": "loadingIcon", "active": false, "anchor": "bottomLeft", "at": [616, 56] } ] }
