{ "name": "SponsorshipBanner", "rect": { "size": [512, 60] },
  "components": [ { "type": "LayoutElement", "preferredHeight": 60 }, { "type": "SponsorshipBannerUIScript", "button": "." }, { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "targetGraphic": ".", "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent",
    { "type": "HorizontalLayout", "alignment": "Center", "spacing": 12, "padding": [16, 28, 16, 0] } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "brandIcon", "size": [40, 40] },
    { "use": "UI/Kit/Label", "name": "brandText", "size": [224, 40], "fontSize": 30, "style": "GreyText", "align": "MiddleLeft" },
    { "use": "UI/Kit/Image", "name": "sponsorBrandIcon", "size": [40, 40] },
    { "use": "UI/Kit/Image", "name": "detailIcon", "size": [40, 40], "sprite": "UI/Sprites/HUD/info" } ] }
