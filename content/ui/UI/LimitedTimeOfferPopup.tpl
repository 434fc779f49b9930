{ "use": "UI/Kit/Popup", "name": "LimitedTimeOfferPopup", "panelSize": [640, 896],
  "components": [ { "type": "LimitedTimeOfferPopup", "TitleText": "Panel/Header/Title", "offerUI": "Panel/Content/Offer" } ],
  "change": { "Panel/Header": { "look": "UI/Sprites/UI/header_gold", "change": { "Title": { "style": "DarkBrownText" } } } },
  "content": [ { "use": "UI/Store/Offer", "name": "Offer", "anchor": "stretch", "margins": [44, 0, 44, 0] } ] }
