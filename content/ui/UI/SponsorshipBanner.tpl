{ "name": "SponsorshipBanner", "rect": { "size": [512, 60] },
  "components": [ { "type": "LayoutElement", "preferredHeight": 60 }, { "type": "SponsorshipBannerUIScript", "button": "." }, { "type": "Image", "sprite": "UI/Sprites/UI/inset" }, { "type": "Button", "targetGraphic": ".", "looks": { "disabled": "#FFFFFF" }, "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent",
    { "type": "HorizontalLayout", "alignment": "Center", "spacing": 12, "padding": [16, 4, 16, 4] } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "brandIcon", "size": [48, 48] },
    { "use": "UI/Kit/Image", "name": "sponsorBrandIcon", "size": [48, 48] },
    { "use": "UI/Kit/Image", "name": "detailIcon", "size": [44, 44], "sprite": "UI/Sprites/HUD/info" } ] }
