{ "use": "UI/Kit/Panel", "name": "LandmarkPanel", "size": [980, 776],
  "components": [ { "type": "SponsorshipUIScript", "useDefaultBackButton": false, "actionText": "Panel/actionButton/Base/Label" } ],
  "change": { "Panel": {
    "components": [ { "type": "VerticalLayout", "padding": [72, 56, 72, 136], "spacing": 24, "alignment": "Center", "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
    "children": [
      { "use": "UI/Kit/Header", "name": "Roof", "ignoresLayout": true, "components": [ "LayoutElement" ], "change": { "Title": { "name": "NameText" } } },
      { "use": "UI/Kit/Image", "name": "LogoImage", "components": [ { "type": "LayoutElement", "preferredHeight": 376 } ] },
      { "use": "UI/Kit/Label", "name": "DescriptionText", "fontSize": 34 },
      { "use": "UI/Kit/Button", "name": "actionButton", "label": "LEARN MORE", "onClick": "SponsorshipUIScript.OpenSponsorshipLink", "components": [ { "type": "LayoutElement", "preferredHeight": 104 } ] },
      { "use": "UI/Kit/CloseButton", "name": "Close", "ignoresLayout": true, "anchor": "topRight", "at": [-24, -24], "onClick": "NeighborhoodManagerScript.Cancel", "components": [ "LayoutElement" ] } ] } } }
