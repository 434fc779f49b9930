{ "name": "Ranking", "rect": { "anchor": "stretch" },
  "components": [ { "type": "GuildLeaderboardUIScript", "nameText": "League/nameText", "list": "board/List/Viewport/Content", "capitalText": "League/Gives/Capital/Label", "cloutText": "League/Gives/Clout/Label", "playerGuildLeaderboardTab": "board/Own" } ],
  "children": [
    { "name": "League", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "size": [456, 0] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [
        { "name": "Ground", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -8], "size": [-16, 252] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFDB86", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
          "children": [ { "use": "UI/Kit/Image", "name": "Rays", "size": [900, 900], "sprite": "UI/Sprites/UI/rays", "color": "#FFFFFF90" }, { "use": "UI/Kit/Image", "name": "Glow", "size": [440, 440], "sprite": "UI/Sprites/UI/glow" } ] },
        { "use": "UI/Kit/Image", "name": "leagueCardImage", "anchor": "top", "at": [0, -134], "size": [208, 260] },
        { "use": "UI/Kit/Label", "name": "nameText", "anchor": "top", "at": [0, -290], "size": [424, 52], "fontSize": 40 },
        { "use": "UI/Kit/Label", "name": "refreshTimerText", "anchor": "top", "at": [0, -330], "size": [424, 40], "fontSize": 30 },
        { "name": "Gives", "rect": { "anchor": "top", "at": [0, -380], "size": [424, 52] }, "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 16 } ],
          "children": [
            { "use": "UI/Kit/IconText", "name": "Capital", "size": [168, 52], "icon": "UI/Sprites/Misc/icon_capital", "fontSize": 34 },
            { "use": "UI/Kit/IconText", "name": "Clout", "size": [168, 52], "icon": "UI/Sprites/Voting/icon_clout", "fontSize": 34 } ] },
        { "name": "Contractor", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 16], "size": [-32, 204] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Hat", "anchor": "topLeft", "at": [56, -52], "size": [88, 88], "sprite": "UI/Sprites/Things/hardhat" },
            { "use": "UI/Kit/Label", "name": "workerDescriptionText", "anchor": "stretchTop", "pivot": [0, 1], "at": [104, -12], "size": [-116, 84], "fontSize": 34 },
            { "use": "UI/Kit/ButtonGold", "name": "workerAddOneButton", "anchor": "bottom", "at": [0, 56], "size": [376, 88], "label": "+1 CONTRACTOR", "key": "guildBonusWorker_button", "fontSize": 38, "onClick": "GuildLeaderboardUIScript.OnWorkerAddOneButtonTapped" },
            { "name": "workerTimerPanel", "active": false, "rect": { "anchor": "bottom", "at": [0, 56], "size": [376, 72] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ],
              "children": [
                { "use": "UI/Kit/Image", "name": "Clock", "anchor": "left", "at": [44, 0], "size": [64, 64], "sprite": "UI/Sprites/HUD/clock" },
                { "use": "UI/Kit/Label", "name": "workerTimerText", "anchor": "stretch", "margins": [80, 4, 32, 4], "fontSize": 38, "style": "WhiteText" } ] },
            { "name": "workerExhaustedPanel", "active": false, "rect": { "anchor": "bottom", "at": [0, 56], "size": [376, 72] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "color": "#D8C7AB", "raycastTarget": false } ],
              "children": [ { "use": "UI/Kit/Label", "name": "Done", "anchor": "stretch", "margins": [24, 4, 24, 4], "fontSize": 32, "text": "Was here", "key": "guildBonusWorker_done" } ] } ] } ] },
    { "name": "Switches", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "margins": [472, 0, 0, 0], "at": [236, 0], "size": [-472, 92] },
      "components": [ { "type": "HorizontalLayout", "spacing": 16, "alignment": "Center" } ],
      "children": [
        { "use": "UI/Kit/IconButton", "name": "cloutButton", "size": [392, 92], "look": "UI/Sprites/UI/button_cream", "style": "DarkBrownText", "fontSize": 34, "icon": "UI/Sprites/Voting/icon_clout", "label": "DIVISION", "key": "guildLeaderboard_clout_button", "components": [ { "type": "Button", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF", "disabledSprite": "UI/Sprites/UI/button_gold" } } ], "onClick": "GuildLeaderboardUIScript.OnToggleLeaderboardTapped" },
        { "use": "UI/Kit/IconButton", "name": "capitalButton", "size": [392, 92], "look": "UI/Sprites/UI/button_cream", "style": "DarkBrownText", "fontSize": 34, "icon": "UI/Sprites/Misc/icon_capital", "label": "ALL SQUADS", "key": "guildLeaderboard_capital_button", "components": [ { "type": "Button", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF", "disabledSprite": "UI/Sprites/UI/button_gold" } } ], "onClick": "GuildLeaderboardUIScript.OnToggleLeaderboardTapped" },
        { "use": "UI/Kit/RoundButton", "name": "LegendButton", "size": [92, 92], "icon": "UI/Sprites/Misc/icon_league", "iconSize": [68, 68], "onClick": "GuildLeaderboardUIScript.OnLegendButtonTapped" } ] },
    { "name": "board", "rect": { "anchor": "stretch", "margins": [472, 0, 0, 104] },
      "children": [
        { "use": "UI/Kit/LongList", "name": "List", "anchor": "stretch", "margins": [0, 96, 0, 0], "spacing": 8,
          "content": [ { "use": "UI/Menu/Guild/BoardRow", "name": "row", "active": false } ] },
        { "use": "UI/Kit/Spinner", "name": "loadingIcon", "active": false, "at": [0, 76], "size": [96, 96] },
        { "use": "UI/Menu/Guild/RankingRow", "name": "Own", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 0], "size": [-16, 88] } ] },
    { "name": "guildLeagueLegendUI", "active": false, "rect": { "anchor": "stretch", "margins": [472, 0, 0, 104] }, "components": [ { "type": "GuildLeagueLegendUIScript", "list": "List/Viewport/Content" } ],
      "children": [
        { "use": "UI/Kit/Label", "name": "playerGuildTooltipText", "anchor": "stretchTop", "pivot": [0.5, 1], "size": [-16, 84], "fontSize": 32 },
        { "use": "UI/Kit/LongList", "name": "List", "anchor": "stretch", "margins": [0, 0, 0, 92], "spacing": 8,
          "content": [ { "use": "UI/Menu/Guild/League", "name": "league", "active": false } ] } ] } ] }
