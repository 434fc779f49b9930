{ "use": "UI/Kit/Popup", "name": "Offers", "panelSize": [1600, 876], "title": "OFFERS",
  "components": [ { "type": "OfferUIScript", "roof": "Panel/Header", "closeOfferUIButton": "Panel/CloseButton", "title": "Panel/Header/Title", "show": "Panel/Content", "meter": "Panel/Content/Meter" } ],
  "change": { "Panel": { "at": [0, -40] }, "Panel/Content": { "components": [ { "type": "OfferShow", "grid": "Cards" } ] } },
  "content": [
    { "use": "UI/Kit/RewardGlow", "name": "warGlow", "active": false, "anchor": "topLeft", "at": [522, -306], "size": [600, 600] },
    { "use": "UI/Kit/Field", "name": "House", "anchor": "topLeft", "at": [148, -60], "size": [296, 120],
      "children": [
        { "use": "UI/Kit/Image", "name": "OfferHouseTypeIcon", "anchor": "left", "at": [58, 0], "size": [88, 88] },
        { "use": "UI/Kit/Label", "name": "CityNameText", "anchor": "left", "at": [194, 26], "size": [172, 44], "fontSize": 30 },
        { "use": "UI/Kit/Stars", "name": "HouseRenovationStars", "anchor": "left", "at": [194, -22], "scale": 0.7 } ] },
    { "use": "UI/Kit/Field", "name": "Target", "anchor": "topLeft", "at": [148, -190], "size": [296, 116],
      "children": [
        { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "at": [0, -30], "size": [-24, 36], "fontSize": 26, "style": "GreyText", "key": "targetPrice_label", "text": "Target price" },
        { "use": "UI/Kit/Label", "name": "targetPrice", "anchor": "stretchTop", "at": [0, -74], "size": [-24, 60], "fontSize": 44 } ] },

    { "use": "UI/Kit/Field", "name": "Meter", "anchor": "topLeft", "at": [148, -491], "size": [296, 466],
      "components": [ "OfferMeter" ],
      "children": [
        { "use": "UI/Kit/Label", "name": "MeterInfoProgressText", "anchor": "stretchTop", "at": [0, -38], "size": [-24, 56], "fontSize": 42 },
        { "name": "Tube", "rect": { "anchor": "top", "at": [-40, -190], "size": [60, 232] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#DDCBAE", "raycastTarget": false } ],
          "children": [
            { "name": "MetterFillBar", "rect": { "anchor": "stretch", "margins": [7, 7, 7, 7] },
              "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FF8A3C", "fill": "Vertical", "fillAmount": 0, "raycastTarget": false } ] } ] },
        { "name": "Marks", "rect": { "anchor": "top", "at": [46, -190], "size": [84, 218] },
          "components": [ { "type": "VerticalLayout", "controlsHeight": true, "expandsHeight": true } ],
          "children": [
            { "name": "mark", "rect": { "size": [84, 60] }, "components": [ "LayoutElement" ],
              "children": [
                { "use": "UI/Kit/Image", "name": "Mark", "anchor": "topLeft", "at": [16, 0], "size": [28, 5], "color": "#B8A383" },
                { "use": "UI/Kit/Label", "name": "Number", "anchor": "topLeft", "at": [58, 0], "size": [48, 44], "fontSize": 32 } ] } ] },
        { "name": "leftPanel_MetterInfo_PreWar", "rect": { "anchor": "stretchBottom", "at": [0, 76], "size": [-28, 136] },
          "children": [ { "use": "UI/Kit/Label", "name": "MeterInfoText", "anchor": "stretch", "fontSize": 25, "style": "GreyText" } ] },
        { "name": "leftPanel_MetterInfo_AtWar", "active": false, "rect": { "anchor": "stretchBottom", "at": [0, 76], "size": [-28, 136] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Fire", "anchor": "top", "at": [0, -40], "size": [96, 96], "sprite": "UI/Sprites/HUD/fire" },
            { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretchBottom", "at": [0, 24], "size": [0, 48], "fontSize": 30, "style": "RedText", "key": "biddingWar_header", "text": "Bidding War!" } ] } ] },

    { "name": "Cards", "rect": { "anchor": "topLeft", "at": [920, -296], "size": [1216, 592] },
      "components": [ "OfferGrid" ],
      "children": [
        { "name": "place0", "rect": { "at": [-398, -10], "size": [236, 280] }, "scale": 1.7, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "color": "#FFFFFF90", "raycastTarget": false } ] },
        { "name": "place1", "rect": { "at": [-55, 148], "size": [236, 280] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "color": "#FFFFFF90", "raycastTarget": false } ] },
        { "name": "place2", "rect": { "at": [199, 148], "size": [236, 280] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "color": "#FFFFFF90", "raycastTarget": false } ] },
        { "name": "place3", "rect": { "at": [453, 148], "size": [236, 280] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "color": "#FFFFFF90", "raycastTarget": false } ] },
        { "name": "place4", "rect": { "at": [-55, -148], "size": [236, 280] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "color": "#FFFFFF90", "raycastTarget": false } ] },
        { "name": "place5", "rect": { "at": [199, -148], "size": [236, 280] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "color": "#FFFFFF90", "raycastTarget": false } ] },
        { "name": "place6", "rect": { "at": [453, -148], "size": [236, 280] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "color": "#FFFFFF90", "raycastTarget": false } ] },
        { "use": "UI/OfferCard", "name": "offer" } ] },

    { "use": "UI/Kit/Field", "name": "Next", "anchor": "bottomLeft", "at": [920, 58], "size": [1216, 116],
      "children": [
        { "name": "NextOfferPanelWarInProgressGroup", "rect": { "anchor": "stretch" },
          "children": [
            { "use": "UI/Kit/Label", "name": "Title", "anchor": "left", "at": [136, 28], "size": [232, 36], "fontSize": 25, "style": "GreyText", "key": "nextOffer_label", "text": "Next offer in" },
            { "use": "UI/Kit/Label", "name": "newNextOfferTime", "anchor": "left", "at": [136, -16], "size": [232, 56], "fontSize": 42 },
            { "use": "UI/Kit/PriceButton", "name": "rushRenovationButtonObject", "anchor": "left", "at": [352, 0], "size": [176, 92], "icon": "UI/Sprites/Things/heart", "onClick": "OfferUIScript.BuyOfferInstantly",
              "change": { "Base/Label": { "name": "bloodRushCost" } } },
            { "use": "UI/Kit/PriceButton", "name": "adRushRenovationButtonObject", "anchor": "left", "at": [540, 0], "size": [176, 92], "icon": "UI/Sprites/Things/clapper", "price": "+1", "onClick": "OfferUIScript.WatchVideoForOffer" },
            { "use": "UI/Kit/Label", "name": "Ends", "anchor": "right", "at": [-444, 28], "size": [256, 36], "fontSize": 25, "style": "GreyText", "key": "listingEnds_label", "text": "For sale for" },
            { "use": "UI/Kit/Label", "name": "listingTime", "anchor": "right", "at": [-444, -16], "size": [256, 48], "fontSize": 34 },
            { "use": "UI/Kit/ButtonPlain", "name": "stopListingButton", "anchor": "right", "at": [-164, 0], "size": [288, 92], "fontSize": 34, "key": "stopListing_button", "label": "END SALE", "onClick": "OfferUIScript.StopListing" } ] },
        { "use": "UI/Kit/Label", "name": "warResult", "active": false, "anchor": "stretch", "margins": [32, 16, 32, 12], "fontSize": 38, "key": "houseSoldWar_body", "text": "The highest bidder gets the keys!" },
        { "name": "NextOfferPanelWarEndGroup", "active": false, "rect": { "anchor": "stretch" },
          "children": [
            { "use": "UI/Kit/Image", "name": "Buyers", "anchor": "left", "at": [76, 2], "size": [84, 84], "sprite": "UI/Sprites/Things/people_2" },
            { "use": "UI/Kit/Label", "name": "Title", "anchor": "left", "at": [400, 0], "size": [400, 56], "align": "MiddleLeft", "fontSize": 32, "style": "GreyText", "key": "buyersLeft_label", "text": "Buyers in the race" },
            { "use": "UI/Kit/Label", "name": "buyersLeft", "anchor": "left", "at": [160, 0], "size": [80, 72], "fontSize": 52 },
            { "use": "UI/Kit/ButtonGold", "name": "speedUpBiddingWarButtonObject", "anchor": "right", "at": [-196, 0], "size": [352, 96], "key": "biddingWar_speedUp_button", "label": "SPEED UP", "onClick": "OfferShow.BiddingWarSpeedUpButtonPressed" },
            { "use": "UI/Kit/ButtonGold", "name": "skipBiddingWarButtonObject", "active": false, "anchor": "right", "at": [-196, 0], "size": [352, 96], "key": "biddingWar_skip_button", "label": "SKIP", "onClick": "OfferShow.BiddingWarSkipButtonPressed" } ] } ] },

    { "name": "WarEndVFX", "active": false, "rect": { "anchor": "center", "size": [1, 1] },
      "children": [
        { "use": "VFX/UI_Confetti", "anchor": "center", "at": [0, 430] },
        { "use": "VFX/UI_Firework", "name": "Rocket0", "at": [-420, 150], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 0.0, "min": 44, "max": 50 } ], "startColors": [ "#FFCB3D", "#FFFFFF" ] } ] },
        { "use": "VFX/UI_Firework", "name": "Rocket1", "at": [330, 190], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 0.3, "min": 44, "max": 50 } ], "startColors": [ "#FF6F5E", "#FFFFFF" ] } ] },
        { "use": "VFX/UI_Firework", "name": "Rocket2", "at": [-60, 40], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 0.6, "min": 44, "max": 50 } ], "startColors": [ "#7CCBF2", "#FFFFFF" ] } ] },
        { "use": "VFX/UI_Firework", "name": "Rocket3", "at": [520, -60], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 0.9, "min": 44, "max": 50 } ], "startColors": [ "#FFCB3D", "#FFFFFF" ] } ] },
        { "use": "VFX/UI_Firework", "name": "Rocket4", "at": [-560, -80], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 1.2, "min": 44, "max": 50 } ], "startColors": [ "#9B6BD6", "#FFFFFF" ] } ] },
        { "use": "VFX/UI_Firework", "name": "Rocket5", "at": [180, 230], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 1.5, "min": 44, "max": 50 } ], "startColors": [ "#74BE4C", "#FFFFFF" ] } ] },
        { "use": "VFX/UI_Firework", "name": "Rocket6", "at": [-260, 240], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 1.8, "min": 44, "max": 50 } ], "startColors": [ "#FF6F5E", "#FFFFFF" ] } ] },
        { "use": "VFX/UI_Firework", "name": "Rocket7", "at": [420, 80], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 2.1, "min": 44, "max": 50 } ], "startColors": [ "#7CCBF2", "#FFFFFF" ] } ] },
        { "use": "VFX/UI_Firework", "name": "Rocket8", "at": [-120, 200], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 2.4, "min": 44, "max": 50 } ], "startColors": [ "#FFCB3D", "#FFFFFF" ] } ] },
        { "use": "VFX/UI_Firework", "name": "Rocket9", "at": [40, -20], "components": [ { "type": "ParticleSystem", "bursts": [ { "time": 2.7, "min": 44, "max": 50 } ], "startColors": [ "#FF9DB4", "#FFFFFF" ] } ] } ] } ] }
