{ "use": "UI/Kit/Popup", "name": "StagingPreview", "panelSize": [1240, 880], "closesByTapOutside": true,
  "components": [ { "type": "StoreStagingPreview", "PopoutHeaderText": "Panel/Header/Title", "PopoutPriceText": "Panel/Content/BuyNowButton/Base/Label" } ],
  "content": [
    { "use": "UI/Kit/ScrollRow", "name": "roomsView", "anchor": "stretch", "margins": [0, 140, 0, 0], "spacing": 24, "change": { "Viewport/Content": { "pivot": [0.5, 1] } },
      "content": [
        { "name": "preview", "rect": { "size": [720, 572] }, "components": [ "StoreStagingPreviewElement", { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "PreviewImage", "anchor": "stretch", "margins": [12, 68, 12, 12] },
            { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 16], "size": [-40, 52], "fontSize": 34 } ] } ] },
    { "use": "UI/Kit/PriceButton", "name": "BuyNowButton", "anchor": "bottom", "at": [0, 60], "size": [360, 112], "icon": "UI/Sprites/Store Icons/icon_heart", "onClick": "StoreStagingPreview.OnBuyNowButtonTapped" } ] }
