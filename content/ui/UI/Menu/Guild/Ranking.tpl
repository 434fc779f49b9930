{ "name": "Ranking", "rect": { "anchor": "stretch" },
  "components": [ { "type": "GuildLeaderboardUIScript", "nameText": "League/nameText", "list": "board/List/Viewport/Content", "capitalText": "League/Gives/Capital/Label", "cloutText": "League/Gives/Clout/Label", "playerGuildLeaderboardTab": "board/Own" } ],
  "children": [
    { "name": "League", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "size": [432, 0] },
      "children": [
        { "use": "UI/Kit/Sunburst", "anchor": "stretch", "margins": [0, 164, 0, 0], "color": "#17617F", "change": { "Light": { "anchor": "top", "at": [0, -176] }, "Light/Rays": { "color": "#FFE08A80" }, "Light/Glow": { "color": "#FFE6A8D0" } } },
        { "use": "UI/Kit/Image", "name": "leagueCardImage", "anchor": "top", "at": [0, -166], "size": [272, 340] },
        { "name": "Gives", "rect": { "anchor": "top", "at": [0, -196], "size": [432, 124] },
          "children": [
            { "name": "Capital", "rect": { "anchor": "left", "at": [56, 0], "size": [108, 124] },
              "children": [
                { "use": "UI/Kit/Image", "name": "Icon", "anchor": "top", "at": [0, -36], "size": [76, 76], "sprite": "UI/Sprites/Misc/icon_capital" },
                { "use": "UI/Kit/Label", "name": "Label", "anchor": "bottom", "at": [0, 24], "size": [94, 52], "fontSize": 44, "style": "WhiteText_Outline" } ] },
            { "name": "Clout", "rect": { "anchor": "right", "at": [-56, 0], "size": [108, 124] },
              "children": [
                { "use": "UI/Kit/Image", "name": "Icon", "anchor": "top", "at": [0, -36], "size": [76, 76], "sprite": "UI/Sprites/Voting/icon_clout" },
                { "use": "UI/Kit/Label", "name": "Label", "anchor": "bottom", "at": [0, 24], "size": [94, 52], "fontSize": 44, "style": "WhiteText_Outline" } ] } ] },
        { "use": "UI/Kit/Label", "name": "nameText", "anchor": "top", "at": [0, -376], "size": [400, 60], "fontSize": 46, "style": "WhiteText_Outline" },
        { "use": "UI/Kit/Label", "name": "refreshTimerText", "anchor": "top", "at": [0, -424], "size": [400, 40], "fontSize": 30, "style": "WhiteText" },
        { "name": "Contractor", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 0], "size": [0, 152] },
          "children": [
            { "use": "UI/Kit/Label", "name": "workerDescriptionText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, 0], "size": [-16, 40], "fontSize": 30, "style": "GreyText" },
            { "use": "UI/Kit/IconButton", "name": "workerAddOneButton", "anchor": "bottom", "at": [0, 56], "size": [424, 100], "look": "UI/Sprites/UI/button_gold", "style": "DarkBrownText", "icon": "UI/Sprites/Things/hardhat", "label": "+1 CONTRACTOR", "key": "guildBonusWorker_button", "fontSize": 36, "onClick": "GuildLeaderboardUIScript.OnWorkerAddOneButtonTapped" },
            { "name": "workerTimerPanel", "active": false, "rect": { "anchor": "bottom", "at": [0, 56], "size": [376, 72] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ],
              "children": [
                { "use": "UI/Kit/Image", "name": "Clock", "anchor": "left", "at": [44, 0], "size": [64, 64], "sprite": "UI/Sprites/HUD/clock" },
                { "use": "UI/Kit/Label", "name": "workerTimerText", "anchor": "stretch", "margins": [80, 4, 32, 4], "fontSize": 38, "style": "WhiteText" } ] },
            { "name": "workerExhaustedPanel", "active": false, "rect": { "anchor": "bottom", "at": [0, 56], "size": [376, 72] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "color": "#D8C7AB", "raycastTarget": false } ],
              "children": [ { "use": "UI/Kit/Label", "name": "Done", "anchor": "stretch", "margins": [24, 4, 24, 4], "fontSize": 32, "text": "Was here", "key": "guildBonusWorker_done" } ] } ] } ] },
    { "name": "Switches", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "margins": [464, 0, 0, 0], "at": [232, 0], "size": [-464, 84] },
      "components": [ { "type": "HorizontalLayout", "spacing": 16, "alignment": "Center" } ],
      "children": [
        { "use": "UI/Kit/IconButton", "name": "cloutButton", "size": [384, 84], "look": "UI/Sprites/UI/inset", "style": "DarkBrownText", "fontSize": 34, "icon": "UI/Sprites/Voting/icon_clout", "label": "DIVISION", "key": "guildLeaderboard_clout_button", "components": [ { "type": "Button", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF", "disabledSprite": "UI/Sprites/UI/button_gold" } } ], "onClick": "GuildLeaderboardUIScript.OnToggleLeaderboardTapped" },
        { "use": "UI/Kit/IconButton", "name": "capitalButton", "size": [384, 84], "look": "UI/Sprites/UI/inset", "style": "DarkBrownText", "fontSize": 34, "icon": "UI/Sprites/Misc/icon_capital", "label": "ALL SQUADS", "key": "guildLeaderboard_capital_button", "components": [ { "type": "Button", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF", "disabledSprite": "UI/Sprites/UI/button_gold" } } ], "onClick": "GuildLeaderboardUIScript.OnToggleLeaderboardTapped" },
        { "use": "UI/Kit/RoundButton", "name": "LegendButton", "size": [84, 84], "icon": "UI/Sprites/Misc/icon_league", "iconSize": [68, 68], "onClick": "GuildLeaderboardUIScript.OnLegendButtonTapped" } ] },
    { "name": "board", "rect": { "anchor": "stretch", "margins": [464, 0, 0, 100] },
      "children": [
        { "use": "UI/Kit/LongList", "name": "List", "anchor": "stretch", "margins": [0, 96, 0, 0], "spacing": 8,
          "content": [ { "use": "UI/Menu/Guild/BoardRow", "name": "row", "active": false } ] },
        { "use": "UI/Kit/Spinner", "name": "loadingIcon", "active": false, "at": [0, 76], "size": [96, 96] },
        { "use": "UI/Menu/Guild/RankingRow", "name": "Own", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 0], "size": [-16, 88] } ] },
    { "name": "guildLeagueLegendUI", "active": false, "rect": { "anchor": "stretch", "margins": [464, 0, 0, 100] }, "components": [ { "type": "GuildLeagueLegendUIScript", "list": "List/Viewport/Content" } ],
      "children": [
        { "use": "UI/Kit/Label", "name": "playerGuildTooltipText", "anchor": "stretchTop", "pivot": [0.5, 1], "size": [-16, 84], "fontSize": 32 },
        { "use": "UI/Kit/LongList", "name": "List", "anchor": "stretch", "margins": [0, 0, 0, 92], "spacing": 8,
          "content": [ { "use": "UI/Menu/Guild/League", "name": "league", "active": false } ] } ] } ] }
