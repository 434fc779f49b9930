{ "use": "UI/Kit/HudMenu", "name": "FreeGiftsMenu", "title": "FREE GIFTS", "key": "free_gifts_header", "size": [1200, 872],
  "components": [ { "type": "FreeGiftsMenuUIScript", "availableTicketsText": "Panel/Content/Gifts/tickets/Detail", "loginBonusDescriptionText": "Panel/Content/Gifts/loginBonus/Detail", "loginBonusFinished": "Panel/Content/Gifts/loginBonus/Icon" } ],
  "content": [
    { "name": "Gifts", "rect": { "anchor": "stretch", "margins": [36, 8, 36, 16] },
      "components": [ { "type": "VerticalLayout", "spacing": 12, "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/World/FreeGiftRow", "name": "loginBonus", "tile": "#FFE3A0", "size": [1040, 184], "title": "Login Bonus", "titleKey": "loginBonus_label", "onTap": "FreeGiftsMenuUIScript.ShowLoginBonusMenu",
          "change": {
            "Icon": { "size": [124, 124], "at": [74, 0], "sprite": "UI/Sprites/HUD/gift" },
            "Title": { "margins": [160, 106, 350, 22] },
            "Detail": { "margins": [160, 24, 350, 80], "fontSize": 30 },
            "Collect": { "at": [-176, -24] } },
          "children": [
            { "name": "loginBonusRewardLayoutGroup", "rect": { "anchor": "left", "at": [74, 0], "size": [140, 180] }, "children": [
              { "use": "UI/Kit/Image", "name": "loginBonusRewardIcon", "at": [0, 22], "size": [128, 128] },
              { "use": "UI/Kit/Label", "name": "loginBonusRewardText", "at": [0, -62], "size": [150, 44], "fontSize": 34 } ] },
            { "use": "UI/Kit/Label", "name": "loginBonusRewardTitleText", "anchor": "right", "at": [-176, 64], "size": [300, 40], "fontSize": 30, "style": "GreyText" } ] },
        { "use": "UI/World/FreeGiftRow", "name": "dailyGift", "tile": "#FFC9BF", "icon": "UI/Sprites/HUD/gift", "title": "Daily Gifts", "titleKey": "dailyGift_label", "detail": "Three presents, every day", "detailKey": "dailyGift_detail", "onTap": "FreeGiftsMenuUIScript.CollectDailyGift" },
        { "use": "UI/World/FreeGiftRow", "name": "trees", "tile": "#CDE9B4", "icon": "UI/Sprites/World/moneytree", "title": "Money Trees", "titleKey": "moneyTrees_label", "detail": "They grow in the gardens of houses for sale", "detailKey": "moneyTrees_detail", "onTap": "FreeGiftsMenuUIScript.GoToUncollectedTree", "change": { "Collect": { "look": "UI/Sprites/UI/button_cream", "style": "StandardText" }, "Collect/Base/sheen/Band": { "active": false }, "glow/Frame": { "active": false } } },
        { "use": "UI/World/FreeGiftRow", "name": "miniGame", "tile": "#DACBF4", "icon": "UI/Sprites/HUD/minigame", "title": "House Rush", "titleKey": "houseRush_label", "detail": "Play for elbow grease", "detailKey": "houseRush_detail", "onTap": "FreeGiftsMenuUIScript.OpenMiniGame", "change": { "Collect": { "look": "UI/Sprites/UI/button_cream", "style": "StandardText" }, "Collect/Base/sheen/Band": { "active": false }, "glow/Frame": { "active": false } } },
        { "use": "UI/World/FreeGiftRow", "name": "tickets", "tile": "#BCE3F5", "icon": "UI/Sprites/Store Icons/icon_ticket_1", "title": "Mini-Game Tickets", "titleKey": "miniGameTickets_label", "onTap": "FreeGiftsMenuUIScript.ClaimTickets" } ] } ] }
