{ "name": "CustomerSupportGift", "active": false, "rect": { "anchor": "stretch" },
  "components": [ { "type": "CustomerSupportUIScript", "titleText": "PrimaryPanel/Panel/Header/Title" } ],
  "children": [
    { "use": "UI/Kit/Popup", "name": "PrimaryPanel", "panelSize": [960, 700],
      "components": [ "MenuUIScript" ],
      "change": { "Panel/CloseButton": { "active": false }, "Panel/Header": { "look": "UI/Sprites/UI/header_gold" }, "Panel/Header/Title": { "style": "DarkBrownText" }, "Panel": { "children": [
        { "use": "UI/Kit/RewardGlow", "name": "Shine", "anchor": "top", "at": [0, -246], "size": [272, 272] },
        { "use": "UI/Kit/Image", "name": "PresentImage", "anchor": "top", "at": [0, -246], "size": [272, 272] },
        { "use": "UI/Kit/Label", "name": "DescriptionText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 180], "size": [-144, 170], "fontSize": 36 },
        { "use": "UI/Kit/ButtonGold", "name": "CollectButton", "anchor": "bottom", "at": [0, 104], "size": [360, 108], "onClick": "CustomerSupportUIScript.CollectCustomerSupportGift" } ] } } },
    { "use": "UI/Kit/Popup", "name": "SecondaryPanel", "title": "YOU GOT", "key": "supportGift_reward_header", "panelSize": [720, 680],
      "components": [ "MenuUIScript" ],
      "change": { "Panel/CloseButton": { "active": false }, "Panel/Header": { "look": "UI/Sprites/UI/header_gold" }, "Panel/Header/Title": { "style": "DarkBrownText" }, "Panel": { "children": [
        { "use": "UI/Kit/RewardGlow", "name": "Glow", "anchor": "top", "at": [0, -250], "size": [460, 460] },
        { "use": "UI/Kit/Image", "name": "GiftImage", "anchor": "top", "at": [0, -248], "size": [250, 250], "sprite": "UI/Sprites/HUD/gift" },
        { "use": "UI/Kit/Label", "name": "GiftAmountText", "anchor": "top", "at": [0, -404], "size": [560, 90], "fontSize": 76, "style": "GuildLeagueFanfare" },
        { "use": "UI/Kit/Label", "name": "GiftTitleText", "anchor": "top", "at": [0, -466], "size": [560, 50], "fontSize": 36, "style": "GreyText" },
        { "use": "UI/Kit/Button", "name": "Next", "anchor": "bottom", "at": [0, 100], "size": [320, 104], "label": "GREAT!", "key": "great_button", "onClick": "CustomerSupportUIScript.ShowHide(false)" } ] } } } ] }
