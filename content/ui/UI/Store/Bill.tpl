{ "use": "UI/Kit/Popup", "name": "Bill", "panelSize": [840, 808], "closesByTapOutside": true,
  "components": [ { "type": "Popout", "TitleText": "Panel/Header/Title" } ],
  "content": [
    { "use": "UI/Kit/RewardGlow", "name": "Glow", "anchor": "top", "at": [0, -150], "size": [340, 340] },
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "top", "at": [0, -146], "size": [260, 260], "sprite": "UI/Sprites/Store Icons/icon_heart" },
    { "use": "UI/Kit/Image", "name": "BasePackageIcon", "active": false, "anchor": "top", "at": [-200, -190], "size": [150, 150], "sprite": "UI/Sprites/Store Icons/basket_of_hearts" },
    { "use": "UI/Kit/Image", "name": "BundleItemIcon", "active": false, "anchor": "top", "at": [200, -190], "size": [150, 150], "sprite": "UI/Sprites/Store Icons/basket_of_hearts" },
    { "name": "Words", "rect": { "anchor": "stretch", "margins": [40, 136, 40, 300] },
      "components": [ { "type": "VerticalLayout", "alignment": "Center", "spacing": 8, "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/Kit/Label", "name": "AmountText", "fontSize": 52, "text": "450" },
        { "use": "UI/Kit/Label", "name": "BodyText", "fontSize": 34, "text": "Get +1 Quick Fix Tickets daily, collect more ELBOW GREASE, and do more renovations at the same time!" },
        { "use": "UI/Kit/Label", "name": "RemainingText", "fontSize": 30, "style": "GreyText", "text": "12 SWATCHES LEFT" } ] },
    { "use": "UI/Kit/ButtonGold", "name": "PurchaseButton", "anchor": "bottom", "at": [0, 60], "size": [400, 120], "onClick": "StoreUIScript_NoneDev.ConfirmPurchasing",
      "change": { "Base/Label": { "active": false }, "Base": { "children": [
        { "name": "Price", "rect": { "anchor": "stretch", "margins": [20, 14, 20, 18] }, "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 10, "controlsWidth": true } ], "children": [
          { "use": "UI/Kit/Image", "name": "HeartsIcon", "size": [64, 64], "sprite": "UI/Sprites/Store Icons/icon_heart", "components": [ { "type": "LayoutElement", "preferredWidth": 64 } ] },
          { "use": "UI/Kit/Label", "name": "PriceText", "size": [120, 72], "fontSize": 52, "text": "100", "style": "DarkBrownText" } ] } ] } } },
    { "use": "UI/Kit/RoundButton", "name": "InfoButton", "anchor": "topRight", "at": [-56, -56], "size": [88, 88], "iconSize": [72, 72], "icon": "UI/Sprites/HUD/info", "onClick": "StoreUIScript_NoneDev.ExplainCrate" },
    { "use": "UI/Kit/Spinner", "name": "loadingIcon", "active": false, "anchor": "bottom", "at": [0, 60], "size": [96, 96] } ] }
