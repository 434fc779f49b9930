{ "use": "UI/Kit/Popup", "name": "Invest", "panelSize": [860, 680], "title": "INVEST", "key": "guildInvest_button", "closesByTapOutside": true,
  "components": [ { "type": "GuildInvestUIScript", "ButtonTooltipText": "Panel/Content/ButtonTooltip/Text" } ],
  "change": { "Panel/Header": { "look": "UI/Sprites/UI/header_gold", "change": { "Title": { "style": "DarkBrownText" } } } },
  "content": [
    { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -4], "size": [-48, 116], "fontSize": 34, "text": "Your squad needs capital for its houses, and grows with it. You can give some once a season.", "key": "guildInvest_body" },
    { "name": "Amount", "rect": { "anchor": "top", "at": [0, -204], "size": [480, 128] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Bag", "anchor": "left", "at": [68, 0], "size": [96, 96], "sprite": "UI/Sprites/Misc/icon_capital" },
        { "use": "UI/Kit/Label", "name": "InvestmentAmountText", "anchor": "stretch", "margins": [120, 8, 24, 8], "fontSize": 60 } ] },
    { "use": "UI/Kit/RoundButton", "name": "DecrementButton", "anchor": "top", "at": [-316, -204], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_minus", "iconSize": [64, 64], "onClick": "GuildInvestUIScript.OnDecrementButtonTapped" },
    { "use": "UI/Kit/RoundButton", "name": "IncrementButton", "anchor": "top", "at": [316, -204], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_plus", "iconSize": [64, 64], "onClick": "GuildInvestUIScript.OnIncrementButtonTapped" },
    { "name": "ButtonTooltip", "active": false, "rect": { "anchor": "bottom", "at": [0, 160], "size": [720, 52] }, "children": [ { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "fontSize": 32, "style": "RedText" } ] },
    { "use": "UI/Kit/ButtonGold", "name": "SubmitButton", "anchor": "bottom", "at": [0, 68], "size": [440, 116], "label": "INVEST", "key": "guildInvest_button", "onClick": "GuildInvestUIScript.OnSubmitButtonTapped" } ] }
