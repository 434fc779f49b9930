{ "name": "SponsorshipBanner", "rect": { "size": [180, 48] },
  "components": [ { "type": "SponsorshipBannerUIScript", "button": "." }, { "type": "Image", "sprite": "UI/Sprites/UI/bar_white" }, { "type": "Button", "targetGraphic": ".", "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent",
    { "type": "HorizontalLayout", "alignment": "Center", "spacing": 8, "padding": [16, 4, 16, 4] } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "brandIcon", "size": [40, 40] },
    { "use": "UI/Kit/Image", "name": "sponsorBrandIcon", "size": [40, 40] },
    { "use": "UI/Kit/Image", "name": "detailIcon", "size": [32, 32], "sprite": "UI/Sprites/HUD/info" } ] }
