{ "use": "UI/Kit/Popup", "name": "Offers", "panelSize": [1600, 876], "title": "OFFERS",
  "components": [
    { "type": "OfferUIScript", "roof": "Panel/Header", "closeOfferUIButton": "Panel/CloseButton", "title": "Panel/Header/Title", "show": ".", "meter": "Panel/Content/Meter" },
    { "type": "OfferShow", "grid": "Panel/Content/Cards", "WarEndVFX": "Panel/Content/Cards/WarEndVFX" } ],
  "change": { "Panel": { "at": [0, -40] }, "Panel/Content": { "components": [ { "type": "Animator", "controller": "UI/Offers" } ] } },
  "content": [
    { "use": "UI/OfferMeter", "name": "Meter", "anchor": "topLeft", "at": [88, -362] },

    { "use": "UI/OfferCards", "name": "Cards", "anchor": "topLeft", "at": [860, -296] },

    { "use": "UI/Kit/Field", "name": "Next", "anchor": "bottomLeft", "at": [860, 58], "size": [1336, 116],
      "children": [
        { "name": "NextOfferPanelWarInProgressGroup", "rect": { "anchor": "stretch" },
          "children": [
            { "use": "UI/Kit/Image", "name": "Clock", "anchor": "left", "at": [60, 2], "size": [80, 80], "sprite": "UI/Sprites/Things/clock" },
            { "use": "UI/Kit/Label", "name": "newNextOfferTime", "anchor": "left", "at": [208, 0], "size": [196, 64], "fontSize": 48, "align": "MiddleLeft" },
            { "use": "UI/Kit/PriceButton", "name": "rushRenovationButtonObject", "anchor": "left", "at": [412, 0], "size": [184, 92], "icon": "UI/Sprites/Things/heart", "onClick": "OfferUIScript.BuyOfferInstantly",
              "change": { "Base/Label": { "name": "bloodRushCost" } } },
            { "use": "UI/Kit/PriceButton", "name": "adRushRenovationButtonObject", "anchor": "left", "at": [608, 0], "size": [184, 92], "icon": "UI/Sprites/Things/clapper", "price": "+1", "onClick": "OfferUIScript.WatchVideoForOffer" },
            { "use": "UI/Kit/Image", "name": "Sale", "anchor": "right", "at": [-556, 2], "size": [72, 72], "sprite": "UI/Sprites/Things/tag" },
            { "use": "UI/Kit/Label", "name": "listingTime", "anchor": "right", "at": [-416, 0], "size": [192, 56], "fontSize": 38, "align": "MiddleLeft" },
            { "use": "UI/Kit/ButtonPlain", "name": "stopListingButton", "anchor": "right", "at": [-164, 0], "size": [288, 92], "fontSize": 34, "key": "stopListing_button", "label": "END SALE", "onClick": "OfferUIScript.StopListing" } ] },
        { "use": "UI/Kit/Label", "name": "warResult", "active": false, "anchor": "stretch", "margins": [32, 16, 32, 12], "fontSize": 38, "key": "houseSoldWar_body", "text": "The highest bidder gets the keys!" },
        { "name": "NextOfferPanelWarEndGroup", "active": false, "rect": { "anchor": "stretch" },
          "children": [
            { "use": "UI/Kit/Image", "name": "Buyers", "anchor": "left", "at": [76, 2], "size": [84, 84], "sprite": "UI/Sprites/Things/people_2" },
            { "use": "UI/Kit/Label", "name": "Title", "anchor": "left", "at": [400, 0], "size": [400, 56], "align": "MiddleLeft", "fontSize": 32, "style": "GreyText", "key": "buyersLeft_label", "text": "Buyers in the race" },
            { "use": "UI/Kit/Label", "name": "buyersLeft", "anchor": "left", "at": [160, 0], "size": [80, 72], "fontSize": 52 },
            { "use": "UI/Kit/ButtonGold", "name": "speedUpBiddingWarButtonObject", "anchor": "right", "at": [-196, 0], "size": [352, 96], "key": "biddingWar_speedUp_button", "label": "SPEED UP", "onClick": "OfferShow.BiddingWarSpeedUpButtonPressed" },
            { "use": "UI/Kit/ButtonGold", "name": "skipBiddingWarButtonObject", "active": false, "anchor": "right", "at": [-196, 0], "size": [352, 96], "key": "biddingWar_skip_button", "label": "SKIP", "onClick": "OfferShow.BiddingWarSkipButtonPressed" } ] } ] } ] }
