{ "use": "UI/Kit/Popup", "name": "Offers", "panelSize": [1600, 876], "title": "OFFERS",
  "components": [
    { "type": "OfferUIScript", "roof": "Panel/Header", "closeOfferUIButton": "Panel/CloseButton", "title": "Panel/Header/Title", "show": ".", "meter": "Panel/Content/Meter" },
    { "type": "OfferShow", "grid": "Panel/Content/Cards", "WarEndVFX": "Panel/Content/Cards/WarEndVFX" } ],
  "change": { "Panel": { "at": [0, -40] }, "Panel/Header/Title": { "margins": [540, 44, 540, 8], "components": [ { "type": "Text", "wraps": false } ] }, "Panel/Content": { "components": [ { "type": "Animator", "controller": "UI/Offers" } ] } },
  "content": [
    { "use": "UI/OfferCards", "name": "Cards", "anchor": "topLeft", "at": [764, -296] },

    { "use": "UI/Kit/Field", "name": "Next", "anchor": "bottomLeft", "at": [764, 58], "size": [1528, 116], "components": [ "CanvasGroup", { "type": "Image", "sprite": "UI/Sprites/UI/strip" } ],
      "children": [
        { "name": "NextOfferPanelWarInProgressGroup", "rect": { "anchor": "stretch" },
          "children": [
            { "use": "UI/Kit/Image", "name": "Sale", "anchor": "left", "at": [48, 2], "size": [52, 52], "sprite": "UI/Sprites/Things/tag" },
            { "use": "UI/Kit/Label", "name": "listingTime", "anchor": "left", "at": [160, 0], "size": [168, 48], "fontSize": 30, "style": "GreyText", "align": "MiddleLeft" },
            { "use": "UI/Kit/ButtonPlain", "name": "stopListingButton", "anchor": "left", "at": [362, 0], "size": [208, 76], "fontSize": 30, "key": "stopListing_button", "label": "END SALE", "onClick": "OfferUIScript.StopListing" },
            { "use": "UI/Kit/PriceButton", "name": "adRushRenovationButtonObject", "anchor": "right", "at": [-490, 0], "size": [148, 80], "look": "UI/Sprites/UI/button_cream", "icon": "UI/Sprites/Things/clapper", "price": "+1", "onClick": "OfferUIScript.WatchVideoForOffer" },
            { "use": "UI/Kit/PriceButton", "name": "rushRenovationButtonObject", "anchor": "right", "at": [-204, 8], "size": [384, 132], "icon": "UI/Sprites/Things/heart", "onClick": "OfferUIScript.BuyOfferInstantly",
              "change": {
                "Base": { "components": [ { "type": "HorizontalLayout", "padding": [264, 14, 16, 10] } ],
                  "children": [
                    { "use": "UI/Kit/Image", "name": "Clock", "ignoresLayout": true, "anchor": "left", "at": [58, 4], "size": [84, 84], "sprite": "UI/Sprites/Things/clock", "components": [ "LayoutElement" ] },
                    { "use": "UI/Kit/Label", "name": "newNextOfferTime", "ignoresLayout": true, "anchor": "left", "at": [178, 2], "size": [148, 72], "text": "29m 53s", "fontSize": 46, "style": "DarkBrownText", "align": "MiddleLeft", "components": [ "LayoutElement" ] } ] },
                "Base/Label": { "name": "bloodRushCost" } } } ] },
        { "use": "UI/Kit/Label", "name": "warResult", "active": false, "anchor": "left", "at": [322, 0], "size": [564, 48], "fontSize": 34, "align": "MiddleLeft", "key": "houseSoldWar_body", "text": "The highest bidder gets the keys!" },
        { "name": "NextOfferPanelWarEndGroup", "active": false, "rect": { "anchor": "stretch" },
          "children": [
            { "use": "UI/Kit/Image", "name": "Buyers", "anchor": "left", "at": [76, 2], "size": [84, 84], "sprite": "UI/Sprites/Things/people_2" },
            { "use": "UI/Kit/Label", "name": "Title", "anchor": "left", "at": [364, 0], "size": [328, 56], "align": "MiddleLeft", "fontSize": 32, "style": "GreyText", "key": "buyersLeft_label", "text": "Buyers in the race" },
            { "use": "UI/Kit/Label", "name": "buyersLeft", "anchor": "left", "at": [160, 0], "size": [80, 72], "fontSize": 52 },
            { "use": "UI/Kit/ButtonGold", "name": "speedUpBiddingWarButtonObject", "anchor": "right", "at": [-196, 0], "size": [352, 96], "key": "biddingWar_speedUp_button", "label": "SPEED UP", "onClick": "OfferShow.BiddingWarSpeedUpButtonPressed" },
            { "use": "UI/Kit/ButtonGold", "name": "skipBiddingWarButtonObject", "active": false, "anchor": "right", "at": [-196, 0], "size": [352, 96], "key": "biddingWar_skip_button", "label": "SKIP", "onClick": "OfferShow.BiddingWarSkipButtonPressed" } ] } ] },

    { "use": "UI/OfferMeter", "name": "Meter", "anchor": "topLeft", "at": [504, -50] } ] }
