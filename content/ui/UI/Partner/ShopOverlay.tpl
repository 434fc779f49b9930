{ "name": "Overlay", "rect": { "anchor": "stretch" },
  "components": [ { "type": "Canvas", "sortingOrder": -10 },
    { "type": "RavurerInteriorOverlayCanvasUIScript", "caretImage": "caret/Icon", "caretSprites": [ "UI/Sprites/Things/tag", "UI/Sprites/Things/gift" ] } ],
  "children": [
    { "name": "caret", "active": false, "rect": { "anchor": "bottomLeft", "pivot": [0.5, 0], "size": [112, 124] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bubble", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Icon", "anchor": "top", "at": [0, -46], "size": [72, 72] } ] },
    { "use": "UI/Kit/ButtonGold", "name": "claimBubble", "active": false, "anchor": "bottomLeft", "pivot": [0.5, 0], "size": [280, 96], "label": "CLAIM", "key": "claimText", "onClick": "RavurerInteriorOverlayCanvasUIScript.Claim" },
    { "name": "signInBubble", "active": false, "rect": { "anchor": "bottomLeft", "pivot": [0.12, 0], "size": [328, 148] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bubble", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Button", "name": "Button", "anchor": "top", "pivot": [0.5, 1], "at": [0, -20], "size": [280, 88], "fontSize": 34, "label": "SIGN IN", "key": "ravurer_checkout_sign_in_label", "onClick": "RavurerInteriorOverlayCanvasUIScript.SignIn" } ] },

    { "use": "UI/Kit/Panel", "name": "lobbyPanel", "active": false, "anchor": "right", "pivot": [1, 0.5], "at": [-48, -96], "size": [540, 480],
      "components": [ { "type": "RavurerLandmarkInteriorLobbyFrontPanelUI", "HeaderText": "Panel/Header/Title" } ],
      "change": { "Panel": { "children": [
        { "use": "UI/Kit/Header", "name": "Header", "change": { "Title": { "margins": [124, 44, 56, 8] } } },
        { "use": "UI/Kit/Image", "name": "FloatingIconVFX", "active": false, "anchor": "topLeft", "at": [22, -30], "size": [124, 124], "sprite": "UI/Sprites/Things/gift" },
        { "use": "UI/Kit/Label", "name": "TimeLeftTitleText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -112], "size": [-80, 48], "fontSize": 36 },
        { "use": "UI/Kit/Bar", "name": "progressBar", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -164], "size": [-96, 44] },
        { "use": "UI/Kit/Label", "name": "VisitSiteText", "anchor": "stretch", "margins": [40, 174, 40, 212], "fontSize": 31 },
        { "use": "UI/Kit/ButtonGold", "name": "ClaimButton", "active": false, "anchor": "bottom", "pivot": [0.5, 0], "at": [0, 70], "size": [360, 100], "label": "CLAIM", "key": "claimText", "onClick": "RavurerLandmarkInteriorLobbyFrontPanelUI.ClaimRavurerRush" },
        { "use": "UI/Kit/Button", "name": "LinkButton", "active": false, "anchor": "bottom", "pivot": [0.5, 0], "at": [0, 70], "size": [360, 100], "onClick": "RavurerLandmarkInteriorLobbyFrontPanelUI.OnLearnMore" },
        { "use": "UI/Kit/Label", "name": "TimeSavedText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 22], "size": [-80, 40], "fontSize": 30, "style": "GreyText" } ] } } },

    { "name": "Ways", "rect": { "anchor": "bottom", "pivot": [0.5, 0], "at": [0, 52], "size": [1200, 136] },
      "components": [ "BehindVeil", { "type": "HorizontalLayout", "spacing": 104, "alignment": "Center" } ],
      "children": [
        { "use": "UI/Partner/LocationButton", "name": "locationButton0", "TargetLocation": "LOBBY", "icon": "UI/Sprites/Things/shop", "caption": "Welcome", "captionKey": "ravurer_interior_lobby" },
        { "use": "UI/Partner/LocationButton", "name": "locationButton1", "TargetLocation": "DECOR", "icon": "UI/Sprites/Things/star", "caption": "Featured", "captionKey": "ravurer_interior_featured" },
        { "use": "UI/Partner/LocationButton", "name": "locationButton2", "TargetLocation": "FUTURE_PROPS", "icon": "UI/Sprites/Things/sofa", "caption": "On offer", "captionKey": "ravurer_interior_onOffer" },
        { "use": "UI/Partner/LocationButton", "name": "locationButton3", "TargetLocation": "PHYGITAL_PROPS", "icon": "UI/Sprites/Things/parcel", "caption": "Shopper perks", "captionKey": "ravurer_interior_perks" },
        { "use": "UI/Partner/LocationButton", "name": "locationButton4", "TargetLocation": "OWNED_PROPS", "icon": "UI/Sprites/Things/house", "caption": "Collection", "captionKey": "ravurer_interior_collection" } ] },
    { "use": "UI/Kit/BackButton", "name": "BackButton", "anchor": "topLeft", "at": [88, -88], "components": [ "BehindVeil" ], "onClick": "RavurerLandmarkInteriorUIScript.BackToNeighborhood" },
    { "name": "TintCanvas", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "color": "#000000" } ] } ] }
