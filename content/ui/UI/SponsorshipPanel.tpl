{ "use": "UI/Kit/Popup", "name": "SponsorshipPanel", "panelSize": [960, 760], "closesByTapOutside": true,
  "components": [ { "type": "SponsorshipUIScript", "NameText": "Panel/Header/Title", "actionText": "Panel/Content/actionButton/Base/Label" } ],
  "content": [
    { "use": "UI/Kit/Image", "name": "LogoImage", "anchor": "top", "at": [0, -128], "size": [240, 240] },
    { "use": "UI/Kit/Image", "name": "BrandImage", "anchor": "top", "at": [196, -196], "size": [112, 112] },
    { "use": "UI/Kit/Label", "name": "DescriptionText", "anchor": "stretch", "margins": [32, 144, 32, 268], "fontSize": 34 },
    { "use": "UI/Kit/Button", "name": "actionButton", "anchor": "bottom", "at": [0, 60], "size": [480, 112], "label": "LEARN MORE", "onClick": "SponsorshipUIScript.OpenSponsorshipLink" } ] }
