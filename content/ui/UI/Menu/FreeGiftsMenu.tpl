{ "use": "UI/Kit/HudMenu", "name": "FreeGiftsMenu", "title": "FREE GIFTS", "key": "free_gifts_header", "size": [1504, 888],
  "components": [ { "type": "FreeGiftsMenuUIScript", "availableTicketsText": "Panel/Content/Gifts/tickets/Detail", "loginBonusDescriptionText": "Panel/Content/Gifts/loginBonus/Detail", "loginBonusFinished": "Panel/Content/Gifts/loginBonus/Icon" } ],
  "content": [
    { "use": "UI/World/FreeGiftRow", "name": "dailyGift", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, 0], "size": [0, 268], "title": "Daily Gifts", "titleKey": "dailyGift_label", "detail": "Three presents, every day", "detailKey": "dailyGift_detail", "onTap": "FreeGiftsMenuUIScript.CollectDailyGift",
      "change": {
        "Tile": { "anchor": "stretch", "margins": [0, 0, 0, 0], "components": [ { "type": "Image", "enabled": false } ], "children": [ { "use": "UI/Kit/Sunburst", "color": "#147A80", "light": [420, 0], "change": { "Light/Rays": { "color": "#FFE9A880" }, "Light/Glow": { "color": "#FFF0C4D0" } },
          "children": [
            { "use": "UI/Kit/Image", "name": "LeftShade", "anchor": "left", "at": [144, -104], "size": [260, 50], "sprite": "UI/Sprites/UI/glow", "color": "#0B3A40A0", "keepsAspect": false },
            { "use": "UI/Kit/Image", "name": "Left", "anchor": "left", "at": [144, -16], "size": [196, 196], "sprite": "UI/Sprites/Things/gift_1" },
            { "use": "UI/Kit/Image", "name": "RightShade", "anchor": "left", "at": [704, -104], "size": [260, 50], "sprite": "UI/Sprites/UI/glow", "color": "#0B3A40A0", "keepsAspect": false },
            { "use": "UI/Kit/Image", "name": "Right", "anchor": "left", "at": [704, -16], "size": [196, 196], "sprite": "UI/Sprites/Things/gift_5" } ] } ] },
        "glow/Frame": { "active": false },
        "Light": { "active": false },
        "Room": { "active": false },
        "Shade": { "anchor": "left", "at": [420, -112], "size": [460, 70] },
        "Icon": { "anchor": "left", "at": [420, 10], "size": [472, 330], "sprite": "UI/Sprites/Things/opengift" },
        "Title": { "anchor": "topRight", "pivot": [0.5, 1], "at": [-304, -12], "size": [544, 72], "fontSize": 60, "style": "WhiteText_Outline" },
        "Detail": { "anchor": "topRight", "pivot": [0.5, 1], "at": [-304, -82], "size": [544, 48], "fontSize": 36, "style": "WhiteText" },
        "Collect": { "at": [412, 68], "size": [440, 108], "fontSize": 52 },
        "Locked": { "at": [412, 88], "size": [96, 96] } } },
    { "name": "Gifts", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "size": [0, 452] },
      "components": [ { "type": "HorizontalLayout", "spacing": 16, "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/World/FreeGiftRow", "name": "loginBonus", "tile": "#FFC04D", "title": "Login Bonus", "titleKey": "loginBonus_label", "onTap": "FreeGiftsMenuUIScript.ShowLoginBonusMenu",
          "change": { "Icon": { "sprite": "UI/Sprites/HUD/gift" }, "Detail": { "size": [-24, 72] } },
          "children": [
            { "name": "loginBonusRewardLayoutGroup", "rect": { "anchor": "top", "at": [0, -96], "size": [260, 176] }, "children": [
              { "use": "UI/Kit/Image", "name": "loginBonusRewardIcon", "at": [0, 0], "size": [172, 172] },
              { "use": "UI/Kit/Label", "name": "loginBonusRewardText", "anchor": "bottom", "at": [0, 12], "size": [240, 56], "fontSize": 48, "font": "Quicksand Heavy", "style": "WhiteText_Outline" } ] },
            { "use": "UI/Kit/Label", "name": "loginBonusRewardTitleText", "anchor": "bottom", "at": [0, 116], "size": [264, 34], "fontSize": 28 } ] },
        { "use": "UI/World/FreeGiftRow", "name": "trees", "tile": "#93CC6C", "icon": "UI/Sprites/World/moneytree", "title": "Money Trees", "titleKey": "moneyTrees_label", "detail": "They grow in the gardens of houses for sale", "detailKey": "moneyTrees_detail", "onTap": "FreeGiftsMenuUIScript.GoToUncollectedTree", "change": { "Collect": { "look": "UI/Sprites/UI/button_cream", "style": "StandardText" }, "Collect/Base/sheen/Band": { "active": false }, "glow/Frame": { "active": false } } },
        { "use": "UI/World/FreeGiftRow", "name": "miniGame", "tile": "#A88BE4", "icon": "UI/Sprites/HUD/minigame", "title": "House Rush", "titleKey": "houseRush_label", "detail": "Play for elbow grease", "detailKey": "houseRush_detail", "onTap": "FreeGiftsMenuUIScript.OpenMiniGame", "change": { "Collect": { "look": "UI/Sprites/UI/button_cream", "style": "StandardText" }, "Collect/Base/sheen/Band": { "active": false }, "glow/Frame": { "active": false } } },
        { "use": "UI/World/FreeGiftRow", "name": "tickets", "tile": "#63B5E6", "icon": "UI/Sprites/Store Icons/icon_ticket_1", "title": "Mini-Game Tickets", "titleKey": "miniGameTickets_label", "onTap": "FreeGiftsMenuUIScript.ClaimTickets" } ] } ] }
