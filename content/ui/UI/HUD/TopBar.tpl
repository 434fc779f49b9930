{ "name": "TopBar", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 112] },
  "components": [
    { "type": "CurrencyUIScript", "mainCurrencyPanel": "Balances", "capitalDisplay": "Balances/Capital", "guildCapitalDisplay": "Balances/SquadCapital",
      "elbowGreaseDisplay": "Balances/ElbowGrease", "heartsDisplay": "Balances/Hearts", "reputationDisplay": "Balances/Reputation",
      "workersDisplay": "Balances/Workers",
      "capitalProgressionIcons": [ "UI/Sprites/Ranks/rank_00", "UI/Sprites/Ranks/rank_01", "UI/Sprites/Ranks/rank_02", "UI/Sprites/Ranks/rank_03", "UI/Sprites/Ranks/rank_04", "UI/Sprites/Ranks/rank_05", "UI/Sprites/Ranks/rank_06", "UI/Sprites/Ranks/rank_07", "UI/Sprites/Ranks/rank_08", "UI/Sprites/Ranks/rank_09", "UI/Sprites/Ranks/rank_10", "UI/Sprites/Ranks/rank_11", "UI/Sprites/Ranks/rank_12", "UI/Sprites/Ranks/rank_13", "UI/Sprites/Ranks/rank_14", "UI/Sprites/Ranks/rank_15", "UI/Sprites/Ranks/rank_16", "UI/Sprites/Ranks/rank_17", "UI/Sprites/Ranks/rank_18", "UI/Sprites/Ranks/rank_19", "UI/Sprites/Ranks/rank_20" ] } ],
  "children": [
    { "name": "Balances", "rect": { "anchor": "topRight", "pivot": [1, 1], "at": [-16, -8], "size": [10, 80] },
      "components": [ { "type": "HorizontalLayout", "spacing": 4, "padding": [8, 0, 12, 0], "alignment": "Right" }, { "type": "SizeFitter", "horizontal": "Preferred" }, { "type": "UIButtonAdjustment", "uITYPE": "HUDRight" }, { "type": "BehindVeil", "leavesForPanels": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Strip", "ignoresLayout": true, "anchor": "stretch", "margins": [0, 8, 0, 8], "components": [ "LayoutElement", { "type": "Image", "sprite": "UI/Sprites/UI/strip", "keepsAspect": false } ] },
        { "use": "UI/HUD/Balance", "name": "Reputation", "size": [98, 80], "components": [ "FoldsAway", { "type": "FoldsNarrower", "number": "Base/Amount" } ], "change": { "Base/Amount": { "margins": [62, 12, 4, 12] } }, "icon": "UI/Sprites/Ranks/rank_00", "onClick": "ManagerUIScript.OnReputationCurrencyButtonTapped",
          "children": [ { "name": "KeyPanel", "active": false, "rect": { "anchor": "bottom", "pivot": [0.5, 1], "at": [14, 2], "size": [150, 44] },
            "components": [ "BehindVeil", { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ],
            "children": [
              { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [30, 0], "size": [34, 34], "sprite": "UI/Sprites/Voting/icon_key" },
              { "use": "UI/Kit/Label", "name": "KeyText", "anchor": "stretch", "margins": [50, 2, 14, 2], "fontSize": 28, "style": "WhiteText" } ] } ] },
        { "use": "UI/HUD/Balance", "name": "Capital", "size": [74, 80], "components": [ { "type": "FoldsNarrower", "width": 74, "number": "Base/Amount" } ], "change": { "Base/Amount": { "margins": [66, 12, 4, 12] } }, "icon": "UI/Sprites/Misc/icon_capital",
          "children": [ { "use": "UI/Kit/Image", "name": "capitalProgressionIcon", "components": [ "FoldsAway" ], "anchor": "left", "at": [48, -13], "size": [28, 28], "sprite": "UI/Sprites/Ranks/rank_00" } ] },
        { "use": "UI/HUD/Balance", "name": "SquadCapital", "active": false, "size": [74, 80], "components": [ { "type": "FoldsNarrower", "width": 74, "number": "Base/Amount" } ], "change": { "Base/Amount": { "margins": [66, 16, 4, 8] }, "Base/Line": { "active": true, "margins": [66, 0, 4, 0] } }, "fill": "#9B6BD6", "icon": "UI/Sprites/HUD/squads" },
        { "use": "UI/HUD/Balance", "name": "ElbowGrease", "size": [98, 80], "components": [ { "type": "FoldsAway", "need": "Work" }, { "type": "FoldsNarrower", "width": 70, "number": "Base/Amount" } ], "change": { "Base/Amount": { "margins": [62, 12, 4, 12] }, "Base/AddMore": { "components": [ "FoldsAway" ] }, "Base/Line": { "active": true, "anchor": "bottomLeft", "pivot": [0, 0.5], "at": [62, 18], "size": [1, 5], "components": [ { "type": "FoldsNarrower", "width": 1, "number": "Amount" } ] } }, "icon": "UI/Sprites/Store Icons/icon_tears02", "onClick": "ManagerUIScript.ToggleStore(2)" },
        { "use": "UI/HUD/Balance", "name": "Hearts", "size": [98, 80], "components": [ { "type": "FoldsAway", "need": "Work" }, { "type": "FoldsNarrower", "width": 70, "number": "Base/Amount" } ], "change": { "Base/Amount": { "margins": [62, 12, 4, 12] }, "Base/AddMore": { "components": [ "FoldsAway" ] } }, "icon": "UI/Sprites/Store Icons/icon_heart", "onClick": "ManagerUIScript.ToggleStore(1)" },
        { "use": "UI/HUD/Workers", "name": "Workers", "components": [ { "type": "FoldsAway", "need": "Work" }, { "type": "FoldsNarrower", "width": 128 } ] },
        { "use": "UI/Kit/RoundButton", "name": "StoreButton", "size": [80, 80], "components": [ "FoldsAway", "FoldsNarrower" ], "onClick": "ManagerUIScript.ToggleStore(-1)",
          "change": { "Base/Icon": { "active": false },
            "Base": { "components": [ { "type": "Image", "color": "#FFFFFF00" } ], "children": [
              { "use": "UI/Kit/Image", "name": "StoreIcon", "size": [56, 56], "sprite": "UI/Sprites/Rail/store" },
              { "use": "UI/Kit/Image", "name": "CloseIcon", "active": false, "size": [88, 88], "sprite": "UI/Sprites/UI/round_coral",
                "children": [ { "use": "UI/Kit/Image", "name": "Cross", "at": [0, 3], "size": [46, 46], "sprite": "UI/Sprites/UI/sign_close" } ] } ] } },
          "children": [
            { "name": "OfferTimer", "active": false, "rect": { "anchor": "bottom", "pivot": [0.5, 1], "at": [-16, 6], "size": [136, 42] },
              "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_coral", "raycastTarget": false } ],
              "children": [ { "use": "UI/Kit/Label", "name": "OfferTimerText", "anchor": "stretch", "margins": [12, 2, 12, 2], "text": "2d 5h", "fontSize": 28, "style": "WhiteText" } ] },
            { "use": "UI/HUD/HudBadge", "name": "Badge" } ] } ] } ] }
