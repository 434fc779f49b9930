{ "use": "UI/Kit/Popup", "name": "SubmissionRewardFanfare", "panelSize": [1024, 848], "title": "THE VOTES ARE IN", "key": "showcaseResult_header",
  "components": [ { "type": "SubmissionRewardFanfare", "DefaultFanfareSprite": "UI/Sprites/HUD/trophy", "SadFanfareSprite": "UI/Sprites/Voting/emoji_sad", "CapitalSprite": "UI/Sprites/Misc/icon_capital", "GuildCapitalSprite": "UI/Sprites/HUD/squads" } ],
  "change": { "Panel/Header": { "look": "UI/Sprites/UI/header_gold", "change": { "Title": { "style": "DarkBrownText" } } }, "Panel/CloseButton": { "active": false } },
  "content": [
    { "use": "UI/Kit/Sunburst", "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 356], "color": "#FFDF8E", "change": { "Light": { "at": [208, 0] } } },
    { "use": "UI/Kit/Image", "name": "FanfareImage", "anchor": "topLeft", "at": [208, -178], "size": [316, 316] },
    { "use": "UI/Kit/Label", "name": "TitleText", "anchor": "topRight", "at": [-264, -64], "size": [496, 72], "fontSize": 48, "font": "Quicksand Heavy" },
    { "use": "UI/Kit/Label", "name": "likesText", "anchor": "topRight", "at": [-264, -176], "size": [496, 148], "fontSize": 124, "font": "Quicksand Heavy" },
    { "use": "UI/Kit/Label", "name": "MainText", "anchor": "topRight", "at": [-264, -284], "size": [480, 64], "fontSize": 30 },
    { "name": "Rewards", "rect": { "anchor": "stretchTop", "at": [0, -460], "size": [0, 184] }, "components": [ { "type": "HorizontalLayout", "spacing": 24, "alignment": "Center" } ],
      "children": [
        { "name": "Capital", "rect": { "size": [416, 184] },
          "children": [
            { "use": "UI/Kit/Image", "name": "CapitalIcon", "anchor": "left", "at": [84, 0], "size": [144, 144] },
            { "use": "UI/Kit/Label", "name": "CapitalText", "anchor": "right", "at": [-136, 28], "size": [240, 72], "fontSize": 48 },
            { "use": "UI/Kit/Label", "name": "CapitalMultiplierText", "anchor": "right", "at": [-136, -40], "size": [240, 52], "fontSize": 34, "style": "GreyText" } ] },
        { "name": "Clout", "rect": { "size": [416, 184] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [84, 0], "size": [144, 144], "sprite": "UI/Sprites/Voting/icon_clout" },
            { "use": "UI/Kit/Label", "name": "ReputationText", "anchor": "right", "at": [-136, 28], "size": [200, 72], "fontSize": 48, "style": "GreenText" },
            { "use": "UI/Kit/Label", "name": "ReputationMultiplierText", "anchor": "right", "at": [-136, -40], "size": [240, 52], "fontSize": 34, "style": "GreyText" } ] } ] },
    { "use": "UI/Kit/ButtonGold", "name": "CancelButton", "anchor": "bottom", "at": [0, 64], "size": [400, 120], "key": "collect", "label": "COLLECT", "onClick": "MenuUIScript.ShowHide(false)" } ] }
