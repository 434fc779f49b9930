{ "use": "UI/Kit/Popup", "name": "Offers", "panelSize": [1600, 876], "title": "OFFERS", "key": "offers_header",
  "components": [ { "type": "TutorialOfferUIScript", "result": "Result", "winner": "Result/Panel/Content/Face/winner", "winningPrice": "Result/Panel/Content/price", "wantedPrice": "Result/Panel/Content/target",
    "budgetMatch": "Result/Panel/Content/Matches/budgetMatch", "sizeMatch": "Result/Panel/Content/Matches/sizeMatch", "styleMatch": "Result/Panel/Content/Matches/styleMatch" } ],
  "children": [ { "use": "UI/FirstRun/Result" } ],
  "change": { "Panel": { "at": [0, -40] }, "Panel/CloseButton": { "active": false } },
  "content": [
    { "use": "UI/OfferFireworks", "name": "warEndVFX" },
    { "use": "UI/OfferMeter", "name": "meter", "anchor": "topLeft", "at": [148, -362] },
    { "use": "UI/OfferCards", "name": "grid", "anchor": "topLeft", "at": [920, -296], "change": { "City/CityNameText": { "key": "waco", "text": "Waco" } } },
    { "use": "UI/Kit/Field", "name": "Next", "anchor": "bottomLeft", "at": [920, 58], "size": [1216, 116],
      "children": [
        { "name": "next", "rect": { "anchor": "stretch" },
          "children": [
            { "use": "UI/Kit/Label", "name": "Title", "anchor": "left", "at": [200, 28], "size": [360, 36], "fontSize": 28, "style": "GreyText", "key": "nextOffer_label", "text": "Next offer in" },
            { "use": "UI/Kit/Label", "name": "newNextOfferTime", "anchor": "left", "at": [200, -16], "size": [360, 56], "fontSize": 42 },
            { "use": "UI/Kit/PriceButton", "name": "rushButton", "anchor": "right", "at": [-200, 0], "size": [336, 92], "icon": "UI/Sprites/Things/heart", "price": "0" } ] } ] } ] }
