{ "use": "UI/Kit/Popup", "name": "Offers", "panelSize": [1600, 876], "title": "OFFERS", "key": "offers_header",
  "components": [ "OfferUIScript" ],
  "change": { "Panel": { "at": [0, -40] } },
  "content": [
    { "use": "UI/Kit/Grid", "name": "Grid", "anchor": "stretch", "margins": [0, 8, 432, 0], "cellSize": [252, 326], "spacing": [14, 14], "columns": 4,
      "content": [ { "use": "UI/OfferCard", "name": "offer" } ] },

    { "use": "UI/Kit/Field", "name": "Target", "anchor": "topRight", "at": [-204, -120], "size": [408, 224],
      "children": [
        { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "at": [0, -36], "size": [-32, 40], "fontSize": 28, "style": "GreyText", "key": "targetPrice_label", "text": "Target price" },
        { "use": "UI/Kit/Label", "name": "targetPrice", "anchor": "stretchTop", "at": [0, -88], "size": [-32, 64], "fontSize": 48 },
        { "use": "UI/Kit/Label", "name": "Reached", "anchor": "stretchBottom", "at": [-32, 44], "size": [-128, 48], "align": "MiddleLeft", "fontSize": 27, "key": "aboveTarget_label", "text": "At target or above" },
        { "use": "UI/Kit/Label", "name": "aboveTarget", "anchor": "bottomRight", "at": [-52, 44], "size": [72, 56], "fontSize": 38, "style": "GreenText" } ] },

    { "use": "UI/Kit/Field", "name": "Next", "anchor": "topRight", "at": [-204, -404], "size": [408, 312],
      "children": [
        { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "at": [0, -36], "size": [-32, 40], "fontSize": 28, "style": "GreyText", "key": "nextOffer_label", "text": "Next offer in" },
        { "use": "UI/Kit/Label", "name": "newNextOfferTime", "anchor": "stretchTop", "at": [0, -90], "size": [-32, 64], "fontSize": 48 },
        { "use": "UI/Kit/PriceButton", "name": "rushRenovationButtonObject", "anchor": "bottomLeft", "at": [108, 120], "size": [176, 104], "icon": "UI/Sprites/Things/heart", "onClick": "OfferUIScript.BuyOfferInstantly",
          "change": { "Base/Label": { "name": "bloodRushCost" } } },
        { "use": "UI/Kit/PriceButton", "name": "adRushRenovationButtonObject", "anchor": "bottomRight", "at": [-108, 120], "size": [176, 104], "icon": "UI/Sprites/Things/clapper", "price": "+1", "onClick": "OfferUIScript.WatchVideoForOffer" },
        { "use": "UI/Kit/Label", "name": "Hint", "anchor": "stretchBottom", "at": [0, 36], "size": [-32, 40], "fontSize": 25, "style": "GreyText", "key": "offerNow_label", "text": "or have it now" } ] },

    { "use": "UI/Kit/Label", "name": "Ends", "anchor": "bottomRight", "at": [-272, 52], "size": [208, 56], "align": "MiddleLeft", "fontSize": 27, "style": "GreyText", "key": "listingEnds_label", "text": "For sale for" },
    { "use": "UI/Kit/Label", "name": "listingTime", "anchor": "bottomRight", "at": [-100, 52], "size": [152, 56], "align": "MiddleRight", "fontSize": 30 } ] }
