{ "name": "FreeGiftsMenu", "use": "UI/Kit/Panel", "active": false, "rect": { "anchor": "center", "at": [0, -36], "size": [1200, 800] },
  "components": [ { "type": "FreeGiftsMenuUIScript", "menuAnimUIObject": ".", "useDefaultBackButton": true, "availableTicketsText": "Panel/Gifts/tickets/Detail" } ],
  "change": { "Panel": { "children": [
    { "use": "UI/Kit/Header", "title": "FREE GIFTS", "key": "free_gifts_header" },
    { "use": "UI/Kit/CloseButton", "name": "CloseButton", "anchor": "topRight", "at": [-40, -36], "onClick": "MenuUIScript.ShowHide(false)" },
    { "name": "Gifts", "rect": { "anchor": "stretch", "margins": [72, 48, 72, 144] },
      "components": [ { "type": "VerticalLayout", "spacing": 20, "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/World/FreeGiftRow", "name": "loginBonus", "icon": "UI/Sprites/HUD/gift", "title": "Login Bonus", "titleKey": "loginBonus_label", "detail": "Come back every day for more", "detailKey": "loginBonus_detail", "onTap": "FreeGiftsMenuUIScript.ShowLoginBonusMenu" },
        { "use": "UI/World/FreeGiftRow", "name": "trees", "icon": "UI/Sprites/World/moneytree", "title": "Money Trees", "titleKey": "moneyTrees_label", "detail": "They grow in the gardens of houses for sale", "detailKey": "moneyTrees_detail", "onTap": "FreeGiftsMenuUIScript.GoToUncollectedTree" },
        { "use": "UI/World/FreeGiftRow", "name": "miniGame", "icon": "UI/Sprites/HUD/minigame", "title": "House Rush", "titleKey": "houseRush_label", "detail": "Play for elbow grease", "detailKey": "houseRush_detail", "onTap": "FreeGiftsMenuUIScript.OpenMiniGame" },
        { "use": "UI/World/FreeGiftRow", "name": "tickets", "icon": "UI/Sprites/Store Icons/icon_ticket_1", "title": "Mini-Game Tickets", "titleKey": "miniGameTickets_label", "onTap": "FreeGiftsMenuUIScript.ClaimTickets" } ] } ] } } }
