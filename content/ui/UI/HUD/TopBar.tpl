{ "name": "TopBar", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 112] },
  "components": [
    { "type": "CurrencyUIScript", "mainCurrencyPanel": "Balances", "capitalDisplay": "Balances/Capital", "guildCapitalDisplay": "Balances/SquadCapital",
      "elbowGreaseDisplay": "Balances/ElbowGrease", "heartsDisplay": "Balances/Hearts", "reputationDisplay": "Balances/Reputation",
      "workersDisplay": "Balances/Workers",
      "capitalProgressionIcons": [ "UI/Sprites/Ranks/rank_00", "UI/Sprites/Ranks/rank_01", "UI/Sprites/Ranks/rank_02", "UI/Sprites/Ranks/rank_03", "UI/Sprites/Ranks/rank_04", "UI/Sprites/Ranks/rank_05", "UI/Sprites/Ranks/rank_06", "UI/Sprites/Ranks/rank_07", "UI/Sprites/Ranks/rank_08", "UI/Sprites/Ranks/rank_09", "UI/Sprites/Ranks/rank_10", "UI/Sprites/Ranks/rank_11", "UI/Sprites/Ranks/rank_12", "UI/Sprites/Ranks/rank_13", "UI/Sprites/Ranks/rank_14", "UI/Sprites/Ranks/rank_15", "UI/Sprites/Ranks/rank_16", "UI/Sprites/Ranks/rank_17", "UI/Sprites/Ranks/rank_18", "UI/Sprites/Ranks/rank_19", "UI/Sprites/Ranks/rank_20" ] } ],
  "children": [
    { "name": "Balances", "rect": { "anchor": "topRight", "pivot": [1, 1], "at": [-24, -16], "size": [1500, 88] },
      "components": [ { "type": "HorizontalLayout", "spacing": 12, "alignment": "Right" } ],
      "children": [
        { "use": "UI/HUD/Balance", "name": "Reputation", "icon": "UI/Sprites/Ranks/rank_00", "onClick": "ManagerUIScript.OnReputationCurrencyButtonTapped",
          "children": [ { "use": "UI/Kit/IconText", "name": "Keys", "active": false, "anchor": "bottom", "pivot": [0.5, 1], "size": [160, 40], "icon": "UI/Sprites/Voting/icon_key" },
                        { "use": "UI/Kit/Label", "name": "KeyText", "active": false, "anchor": "bottom", "pivot": [0.5, 1], "at": [14, 2], "size": [160, 36], "fontSize": 26, "style": "WhiteText_Outline" } ] },
        { "use": "UI/HUD/Balance", "name": "Capital", "icon": "UI/Sprites/Misc/icon_capital" },
        { "use": "UI/HUD/Balance", "name": "SquadCapital", "active": false, "icon": "UI/Sprites/HUD/squads" },
        { "use": "UI/HUD/Balance", "name": "ElbowGrease", "icon": "UI/Sprites/Store Icons/icon_tears02", "onClick": "ManagerUIScript.ToggleStore(2)" },
        { "use": "UI/HUD/Balance", "name": "Hearts", "icon": "UI/Sprites/Store Icons/icon_heart", "onClick": "ManagerUIScript.ToggleStore(1)" },
        { "use": "UI/HUD/Workers", "name": "Workers" } ] } ] }
