{ "use": "UI/Kit/HudMenu", "name": "GuildMenu", "title": "SQUADS", "key": "squads_button", "size": [1520, 888],
  "components": [ { "type": "GuildMenuUIScript", "tabs": [ "Panel/Content/inGuildParent/Tabs/Chat", "Panel/Content/inGuildParent/Tabs/Roster", "Panel/Content/inGuildParent/Tabs/Ranking" ] } ],
  "content": [
    { "name": "inGuildParent", "active": false, "rect": { "anchor": "stretch" },
      "children": [
        { "use": "UI/Kit/TabLine" },
        { "name": "Tabs", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 84] },
          "components": [ { "type": "HorizontalLayout", "spacing": 16, "alignment": "Center" } ],
          "children": [
            { "use": "UI/Kit/Tab", "name": "Chat", "size": [392, 84], "label": "Chat", "key": "guildMenu_chat_tab",
              "children": [ { "use": "UI/Kit/Badge", "name": "guildChatTabNotificationIcon" } ] },
            { "use": "UI/Kit/Tab", "name": "Roster", "size": [392, 84], "label": "Squad", "key": "guildMenu_roster_tab" },
            { "use": "UI/Kit/Tab", "name": "Ranking", "size": [392, 84], "label": "League", "key": "guildMenu_ranking_tab" } ] },
        { "name": "windows", "rect": { "anchor": "stretch", "margins": [0, 0, 0, 96] } } ] },

    { "name": "noGuildParent", "rect": { "anchor": "stretch" },
      "children": [
        { "name": "Room", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 376] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "View", "anchor": "stretch", "margins": [0, -130, 0, 0], "sprite": "UI/Sprites/Scenes/club", "components": [ { "type": "Image", "overflows": true } ] },
            { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "keepsAspect": false } ] },
        { "use": "UI/Kit/Label", "name": "Invitation", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -386], "size": [-64, 60], "fontSize": 40, "text": "Together you get more for your houses. All members enjoy:", "key": "guildMenu_invitation" },
        { "name": "Benefits", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -450], "size": [0, 144] },
          "components": [ { "type": "HorizontalLayout", "spacing": 16, "alignment": "Center" } ],
          "children": [
            { "use": "UI/Menu/Guild/Benefit", "name": "Capital", "icon": "UI/Sprites/Misc/icon_capital", "label": "better offers for your houses", "key": "guildMenu_capitalBenefit",
              "content": [ { "use": "UI/Kit/Label", "name": "noGuildActionsCapitalBonusText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [64, -10], "size": [-144, 60], "fontSize": 44, "align": "MiddleLeft" } ] },
            { "use": "UI/Menu/Guild/Benefit", "name": "Clout", "icon": "UI/Sprites/Voting/icon_clout", "label": "more clout", "key": "guildMenu_cloutBenefit",
              "content": [ { "use": "UI/Kit/Label", "name": "noGuildActionsCloutBonusText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [64, -10], "size": [-144, 60], "fontSize": 44, "align": "MiddleLeft" } ] },
            { "use": "UI/Menu/Guild/Benefit", "name": "Contractor", "icon": "UI/Sprites/Things/hardhat", "label": "a contractor from your squad", "key": "guildMenu_workerBenefit",
              "content": [ { "use": "UI/Kit/Label", "name": "noGuildActionsWorkerBonusText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [64, -10], "size": [-144, 60], "fontSize": 44, "align": "MiddleLeft" } ] } ] },
        { "name": "Actions", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 4], "size": [0, 120] },
          "components": [ { "type": "HorizontalLayout", "spacing": 40, "alignment": "Center" } ],
          "children": [
            { "use": "UI/Kit/ButtonGold", "name": "noGuildCreateButton", "size": [620, 120], "label": "FOUND A SQUAD", "key": "guildMenu_create_button", "onClick": "GuildMenuUIScript.OnCreateButtonTapped",
              "change": {
                "Base/Label": { "margins": [32, 18, 216, 10], "components": [ { "type": "Text", "wraps": false } ] },
                "Base": { "children": [
                  { "use": "UI/Kit/Image", "name": "Heart", "anchor": "right", "at": [-180, 4], "size": [60, 60], "sprite": "UI/Sprites/Store Icons/icon_heart" },
                  { "use": "UI/Kit/Label", "name": "noGuildActionsCostText", "anchor": "right", "at": [-84, 4], "size": [112, 64], "fontSize": 44, "style": "DarkBrownText", "align": "MiddleLeft" } ] } },
              "children": [
                { "name": "noGuildCreateLocked", "active": false, "rect": { "anchor": "stretch" },
                  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_grey" } ],
                  "children": [ { "use": "UI/Kit/Image", "name": "Lock", "anchor": "left", "at": [72, 4], "size": [76, 76], "sprite": "UI/Sprites/Things/lock" },
                                { "use": "UI/Kit/Label", "name": "Reason", "anchor": "stretch", "margins": [124, 14, 32, 8], "fontSize": 30, "style": "WhiteText", "text": "Sell houses to found squads", "key": "guildMenu_locked" } ] } ] },
            { "use": "UI/Kit/Button", "name": "SearchButton", "size": [620, 120], "label": "FIND A SQUAD", "key": "guildSearch_header", "onClick": "GuildMenuUIScript.OnSearchButtonTapped" } ] } ] },

    { "name": "screens", "rect": { "anchor": "stretch", "margins": [-36, -36, -36, -116] } } ] }
