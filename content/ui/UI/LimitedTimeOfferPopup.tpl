{ "use": "UI/Kit/Popup", "name": "LimitedTimeOfferPopup", "panelSize": [640, 896],
  "components": [ { "type": "LimitedTimeOfferPopup", "TitleText": "Panel/Header/Title", "offerUI": "Panel/Content/Offer" } ],
  "change": { "Panel/Header": { "look": "UI/Sprites/UI/header_gold", "change": { "Title": { "style": "DarkBrownText" } } } },
  "content": [ { "use": "UI/Store/Offer", "name": "Offer", "anchor": "stretch", "margins": [-16, -8, -16, -20],
    "change": {
      "Base": { "components": [ { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "looks": { "disabled": "#FFFFFF00" } } ] },
      "Base/Picture": { "margins": [0, 396, 0, 0] } } } ] }
