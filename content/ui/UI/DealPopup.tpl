{ "use": "UI/Kit/Popup", "name": "DealPopup", "panelSize": [1000, 900],
  "components": [ { "type": "DealPopup", "TitleText": "Panel/Header/Title", "MainImage": "Panel/Content/Picture/MainImage" } ],
  "change": { "Panel/Header": { "look": "UI/Sprites/UI/header_gold", "change": { "Title": { "style": "DarkBrownText" } } }, "Panel/CloseButton": { "active": false } },
  "content": [
    { "name": "Picture", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 480] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#BFE3F2", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "MainImage", "anchor": "stretch", "sprite": "UI/Sprites/Misc/icon_staging" } ] },
    { "use": "UI/Store/Price", "name": "Price", "anchor": "topRight", "at": [-132, -476], "size": [208, 72], "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark" } ], "change": { "PriceText": { "style": "WhiteText" } } },
    { "use": "UI/Kit/Label", "name": "DescriptionText", "anchor": "stretch", "margins": [24, 140, 24, 520], "fontSize": 34, "text": "Linen, light wood and the sound of waves." },
    { "use": "UI/Kit/ButtonPlain", "name": "Later", "anchor": "bottom", "at": [-210, 56], "size": [392, 112], "key": "notNow_button", "label": "NOT NOW", "onClick": "DealPopup.NotNowButtonTapped" },
    { "use": "UI/Kit/Button", "name": "Preview", "anchor": "bottom", "at": [210, 56], "size": [392, 112], "key": "preview_button", "label": "HAVE A LOOK", "onClick": "DealPopup.PreviewButtonTapped" } ] }
