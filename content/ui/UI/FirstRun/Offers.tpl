{ "use": "UI/Kit/Popup", "name": "Offers", "panelSize": [1600, 876], "title": "OFFERS", "key": "offers_header",
  "components": [ { "type": "TutorialOfferUIScript", "grid": "Panel/Content/Cards", "next": "Panel/Content/Next/next", "meter": "Panel/Content/Meter", "roof": "Panel/Header", "title": "Panel/Header/Title", "result": "Result", "winner": "Result/Panel/Content/Face/winner", "winningPrice": "Result/Panel/Content/price", "wantedPrice": "Result/Panel/Content/target",
    "budgetMatch": "Result/Panel/Content/Matches/budgetMatch", "sizeMatch": "Result/Panel/Content/Matches/sizeMatch", "styleMatch": "Result/Panel/Content/Matches/styleMatch" } ],
  "children": [ { "use": "UI/OfferFireworks", "name": "warEndVFX" }, { "use": "UI/FirstRun/Result" } ],
  "change": { "Panel": { "at": [0, -40] }, "Panel/CloseButton": { "active": false }, "Panel/Content": { "components": [ { "type": "Animator", "controller": "UI/Offers" } ] } },
  "content": [
    { "use": "UI/OfferCards", "name": "Cards", "anchor": "topLeft", "at": [764, -296] },
    { "use": "UI/OfferMeter", "name": "Meter", "anchor": "topLeft", "at": [504, -50] },
    { "use": "UI/Kit/Field", "name": "Next", "anchor": "bottomLeft", "at": [764, 58], "size": [1528, 116], "components": [ "CanvasGroup", { "type": "Image", "sprite": "UI/Sprites/UI/strip" } ],
      "children": [
        { "name": "next", "rect": { "anchor": "stretch" },
          "children": [
            { "use": "UI/Kit/Image", "name": "Clock", "anchor": "left", "at": [60, 2], "size": [80, 80], "sprite": "UI/Sprites/Things/clock" },
            { "use": "UI/Kit/Label", "name": "newNextOfferTime", "anchor": "left", "at": [248, 0], "size": [276, 64], "fontSize": 48, "align": "MiddleLeft" },
            { "use": "UI/Kit/PriceButton", "name": "rushButton", "anchor": "right", "at": [-200, 0], "size": [336, 92], "icon": "UI/Sprites/Things/heart", "price": "0" } ] },
        { "name": "race", "active": false, "rect": { "anchor": "stretch" },
          "children": [
            { "use": "UI/Kit/Image", "name": "Buyers", "anchor": "left", "at": [76, 2], "size": [84, 84], "sprite": "UI/Sprites/Things/people_2" },
            { "use": "UI/Kit/Label", "name": "buyersLeft", "anchor": "left", "at": [160, 0], "size": [80, 72], "fontSize": 52 },
            { "use": "UI/Kit/Label", "name": "Title", "anchor": "left", "at": [364, 0], "size": [328, 56], "align": "MiddleLeft", "fontSize": 32, "style": "GreyText", "key": "buyersLeft_label", "text": "Buyers in the race" } ] },
        { "use": "UI/Kit/Label", "name": "warResult", "active": false, "anchor": "left", "at": [322, 0], "size": [564, 48], "fontSize": 34, "align": "MiddleLeft", "key": "houseSoldWar_body", "text": "The highest bidder gets the keys!" } ] } ] }
