{ "name": "LeagueEndFanfare", "active": false, "rect": { "anchor": "stretch" },
  "components": [ "CanvasGroup", { "type": "Animator", "controller": "UI/Menu/Guild/LeagueEnd", "unscaled": true },
    { "type": "GuildLeagueEndFanfareUIScript", "animator": ".", "card": "Panel/Cards/New", "extraCard": "Panel/Cards/Old", "resultText": "Panel/Result/Text", "guildLeaderboardTab": "Panel/Squad" } ],
  "children": [
    { "name": "Shade", "rect": { "size": [5000, 5000] }, "components": [ { "type": "Image", "color": "#4A372860" }, "Veil" ] },
    { "use": "VFX/UI_Confetti", "name": "Confetti", "at": [0, 40], "active": false },
    { "name": "Panel", "rect": { "size": [1040, 800] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream" } ],
      "children": [
        { "use": "UI/Kit/Header", "name": "Header", "look": "UI/Sprites/UI/header_gold", "title": "END OF THE SEASON", "key": "guildLeagueEnd_header", "change": { "Title": { "style": "DarkBrownText" } } },
        { "use": "UI/Menu/Guild/RankingRow", "name": "Squad", "anchor": "top", "at": [0, -168], "size": [928, 96], "change": { "rankingImage": { "active": false }, "insigniaImage": { "at": [64, 2], "size": [88, 88] }, "nameText": { "margins": [124, 6, 344, 4] } } },
        { "use": "UI/Kit/RewardGlow", "name": "Glow", "at": [-256, -68], "size": [600, 600], "components": [ "CanvasGroup" ] },
        { "name": "Cards", "rect": { "at": [0, -68], "size": [928, 420] },
          "children": [
            { "use": "UI/Menu/Guild/Banner", "name": "Old", "anchor": "stretch" },
            { "use": "UI/Menu/Guild/Banner", "name": "New", "anchor": "stretch" } ] },
        { "name": "Result", "rect": { "at": [190, -130], "size": [480, 104] }, "components": [ "CanvasGroup", { "type": "Image", "sprite": "UI/Sprites/UI/ribbon_gold", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [84, 30, 84, 8], "fontSize": 44, "style": "DarkBrownText", "text": "PROMOTED" } ] },
        { "name": "backgroundTap", "active": false, "rect": { "size": [5000, 5000] }, "components": [ { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "looks": { "pressed": "#FFFFFF", "disabled": "#FFFFFF" }, "onClick": "GuildLeagueEndFanfareUIScript.OnContinueButtonTapped" } ],
          "children": [ { "use": "UI/Kit/Button", "name": "ContinueButton", "at": [190, -284], "size": [400, 112], "label": "CONTINUE", "key": "continue", "onClick": "GuildLeagueEndFanfareUIScript.OnContinueButtonTapped" } ] } ] } ] }
