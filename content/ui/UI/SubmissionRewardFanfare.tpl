{ "use": "UI/Kit/Popup", "name": "SubmissionRewardFanfare", "panelSize": [960, 832], "title": "THE VOTES ARE IN", "key": "showcaseResult_header",
  "components": [ { "type": "SubmissionRewardFanfare", "DefaultFanfareSprite": "UI/Sprites/HUD/trophy", "SadFanfareSprite": "UI/Sprites/Voting/emoji_sad", "CapitalSprite": "UI/Sprites/Misc/icon_capital", "GuildCapitalSprite": "UI/Sprites/HUD/squads" } ],
  "change": { "Panel/Header": { "look": "UI/Sprites/UI/header_gold", "change": { "Title": { "style": "DarkBrownText" } } }, "Panel/CloseButton": { "active": false } },
  "content": [
    { "use": "UI/Kit/Label", "name": "TitleText", "anchor": "stretchTop", "at": [0, -44], "size": [-32, 76], "fontSize": 50 },
    { "use": "UI/Kit/RewardGlow", "name": "Glow", "anchor": "top", "at": [-212, -196], "size": [280, 280] },
    { "use": "UI/Kit/Image", "name": "FanfareImage", "anchor": "top", "at": [-212, -196], "size": [216, 216] },
    { "use": "UI/Kit/Label", "name": "likesText", "anchor": "top", "at": [168, -164], "size": [440, 144], "fontSize": 116 },
    { "use": "UI/Kit/Label", "name": "MainText", "anchor": "top", "at": [168, -264], "size": [440, 64], "fontSize": 32 },
    { "name": "Rewards", "rect": { "anchor": "stretchTop", "at": [0, -428], "size": [0, 200] }, "components": [ { "type": "HorizontalLayout", "spacing": 24, "alignment": "Center" } ],
      "children": [
        { "use": "UI/Kit/Field", "name": "Capital", "size": [416, 184],
          "children": [
            { "use": "UI/Kit/Image", "name": "CapitalIcon", "anchor": "left", "at": [84, 12], "size": [120, 120] },
            { "use": "UI/Kit/Label", "name": "CapitalText", "anchor": "right", "at": [-136, 28], "size": [240, 72], "fontSize": 48 },
            { "use": "UI/Kit/Label", "name": "CapitalMultiplierText", "anchor": "right", "at": [-136, -40], "size": [240, 52], "fontSize": 34, "style": "GreyText" } ] },
        { "use": "UI/Kit/Field", "name": "Clout", "size": [416, 184],
          "children": [
            { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [84, 12], "size": [120, 120], "sprite": "UI/Sprites/Voting/icon_clout" },
            { "use": "UI/Kit/Label", "name": "ReputationText", "anchor": "right", "at": [-136, 28], "size": [200, 72], "fontSize": 48, "style": "GreenText" },
            { "use": "UI/Kit/Label", "name": "ReputationMultiplierText", "anchor": "right", "at": [-136, -40], "size": [240, 52], "fontSize": 34, "style": "GreyText" } ] } ] },
    { "use": "UI/Kit/ButtonGold", "name": "CancelButton", "anchor": "bottom", "at": [0, 64], "size": [400, 120], "key": "collect", "label": "COLLECT", "onClick": "MenuUIScript.ShowHide(false)" } ] }
