{ "name": "LeagueEndFanfare", "active": false, "rect": { "anchor": "stretch" },
  "components": [ "CanvasGroup", { "type": "Animator", "controller": "UI/Menu/Guild/LeagueEnd", "unscaled": true },
    { "type": "GuildLeagueEndFanfareUIScript", "animator": ".", "card": "Panel/Cards/New", "extraCard": "Panel/Cards/Old", "resultText": "Panel/Result/Text", "guildLeaderboardTab": "Panel/Squad" } ],
  "children": [
    { "name": "Shade", "rect": { "size": [5000, 5000] }, "components": [ { "type": "Image", "color": "#4A372860" }, "Veil" ] },
    { "use": "VFX/UI_Confetti", "name": "Confetti", "at": [0, 40], "active": false },
    { "name": "Poppers", "active": false, "rect": { "anchor": "stretch" }, "children": [
      { "use": "VFX/UI_Cannon", "name": "Left", "turn": 8, "at": [-740, -400] }, { "use": "VFX/UI_Cannon", "name": "Right", "turn": -8, "at": [740, -400] } ] },
    { "name": "Panel", "rect": { "at": [0, -44], "size": [1592, 900] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream" } ],
      "children": [
        { "use": "UI/Kit/Header", "name": "Header", "look": "UI/Sprites/UI/header_gold", "title": "END OF THE SEASON", "key": "guildLeagueEnd_header", "change": { "Title": { "style": "DarkBrownText" } } },
        { "name": "Balcony", "rect": { "at": [0, 16], "size": [1160, 470] }, "scale": 1.32, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Curtain", "anchor": "stretch", "components": [ { "type": "Image", "keepsAspect": false }, { "type": "LargePicture", "picture": "moment_curtain" } ] },
            { "use": "UI/Kit/Image", "name": "Dusk", "anchor": "stretch", "keepsAspect": false, "sprite": "UI/Sprites/UI/spotlight" },
            { "use": "UI/Kit/RewardGlow", "name": "Glow", "at": [0, 20], "size": [900, 900], "components": [ "CanvasGroup" ] },
            { "use": "UI/Menu/Guild/Bearer", "name": "member0", "anchor": "bottom", "at": [-430, 92], "scale": [-1, 1, 1],
              "children": [ { "use": "UI/Kit/Image", "name": "Pennant", "anchor": "bottom", "pivot": [0.84, 0], "at": [109, 256], "size": [112.5, 99], "components": [ { "type": "LargePicture", "picture": "moment_pennant" } ] } ] },
            { "use": "UI/Menu/Guild/Bearer", "name": "member3", "anchor": "bottom", "at": [430, 92],
              "children": [ { "use": "UI/Kit/Image", "name": "Pennant", "anchor": "bottom", "pivot": [0.84, 0], "at": [109, 256], "size": [112.5, 99], "components": [ { "type": "LargePicture", "picture": "moment_pennant_2" } ] } ] },
            { "use": "UI/Menu/Guild/Bearer", "name": "member1", "anchor": "bottom", "at": [-226, 92] },
            { "use": "UI/Menu/Guild/Bearer", "name": "member2", "anchor": "bottom", "at": [226, 92], "scale": [-1, 1, 1] },
            { "use": "UI/Kit/Image", "name": "Rail", "anchor": "bottom", "at": [0, 34], "size": [1160, 174], "components": [ { "type": "LargePicture", "picture": "moment_rail" } ] },
            { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "keepsAspect": false } ] },
        { "use": "UI/Menu/Guild/RankingRow", "name": "Squad", "at": [58, -372], "size": [560, 96], "change": { "rankingImage": { "active": false }, "insigniaImage": { "at": [64, 2], "size": [88, 88] }, "nameText": { "margins": [116, 6, 204, 4], "fontSize": 33, "components": [ { "type": "Text", "wraps": true } ] } } },
        { "use": "UI/Kit/Image", "name": "Drop", "active": false, "at": [0, 44], "size": [3200, 1700], "components": [ { "type": "Image", "keepsAspect": false }, { "type": "LargePicture", "picture": "moment_curtain" } ] },
        { "name": "Burst", "rect": { "at": [0, 44], "size": [5000, 5000] }, "components": [ { "type": "CanvasGroup", "alpha": 0 } ],
          "children": [
            { "use": "UI/Kit/RewardGlow", "name": "Rays", "size": [2400, 2400], "change": { "Wheel": { "color": "#FFE08AC0" }, "Glow": { "anchor": "center", "size": [1500, 1500] } } },
            { "name": "Poppers", "active": false, "rect": { "size": [8, 8] }, "children": [
              { "use": "VFX/UI_Cannon", "name": "Left", "turn": 24, "at": [-420, -380] }, { "use": "VFX/UI_Cannon", "name": "Right", "turn": -24, "at": [420, -380] } ] } ] },
        { "name": "Cards", "rect": { "size": [1160, 880] },
          "children": [
            { "use": "UI/Menu/Guild/Banner", "name": "Old", "anchor": "stretch" },
            { "use": "UI/Menu/Guild/Banner", "name": "New", "anchor": "stretch" },
            { "use": "UI/Kit/Image", "name": "Roll", "active": false, "at": [0, 144], "size": [392, 52], "components": [ { "type": "LargePicture", "picture": "moment_roll" } ] },
            { "name": "Glints", "rect": { "at": [0, -30], "size": [1, 1] }, "components": [ "UIParticleSystem",
              { "type": "ParticleSystem", "unscaledTime": true, "duration": 2.4, "loops": true, "rate": 6, "shape": "Box", "shapeSize": [340, 380, 0], "life": { "min": 0.5, "max": 0.8 }, "speed": { "min": 0, "max": 0 },
                "size": { "min": 50, "max": 100 }, "spin": { "min": -60, "max": 60 }, "sizeOverLife": [[0, 0], [0.4, 1, "Out"], [1, 0, "In"]], "startColors": [ "#FFFFFF", "#FFF3B8" ], "sprite": "UI/Sprites/UI/glint" } ] } ] },
        { "name": "Result", "rect": { "at": [0, 288], "size": [800, 150] }, "components": [ "CanvasGroup", { "type": "Image", "sprite": "UI/Sprites/UI/ribbon_gold", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [130, 44, 130, 14], "fontSize": 68, "style": "DarkBrownText", "text": "PROMOTED" } ] },
        { "name": "backgroundTap", "active": false, "rect": { "size": [5000, 5000] }, "components": [ { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "looks": { "pressed": "#FFFFFF", "disabled": "#FFFFFF" }, "onClick": "GuildLeagueEndFanfareUIScript.OnContinueButtonTapped" } ],
          "children": [ { "use": "UI/Kit/Button", "name": "ContinueButton", "at": [550, -372], "size": [400, 112], "label": "CONTINUE", "key": "continue", "onClick": "GuildLeagueEndFanfareUIScript.OnContinueButtonTapped" } ] } ] } ] }
