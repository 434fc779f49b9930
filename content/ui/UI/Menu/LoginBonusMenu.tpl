{ "use": "UI/Kit/HudMenu", "name": "LoginBonusMenu", "title": "LOGIN BONUS", "key": "loginBonus_header", "size": [1560, 800],
  "components": [ "LoginBonusMenuUIScript" ],
  "content": [
    { "use": "UI/Kit/Label", "name": "descriptionText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -16], "size": [-88, 56], "fontSize": 38 },
    { "name": "days", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -112], "size": [-16, 372] },
      "components": [ { "type": "HorizontalLayout", "spacing": 14, "alignment": "Center" } ],
      "children": [
        { "use": "UI/Menu/LoginBonusDay", "name": "Day1" }, { "use": "UI/Menu/LoginBonusDay", "name": "Day2" }, { "use": "UI/Menu/LoginBonusDay", "name": "Day3" }, { "use": "UI/Menu/LoginBonusDay", "name": "Day4" },
        { "use": "UI/Menu/LoginBonusDay", "name": "Day5" }, { "use": "UI/Menu/LoginBonusDay", "name": "Day6" }, { "use": "UI/Menu/LoginBonusDay", "name": "Day7", "size": [292, 372],
          "change": { "content/rewardIcon": { "at": [0, 38], "size": [180, 180] }, "content/heartTag": { "at": [0, 98] }, "content/amountText": { "fontSize": 44 } } } ] },
    { "use": "UI/Kit/ButtonGold", "name": "collectButton", "anchor": "bottom", "at": [0, 68], "size": [600, 112],
      "components": [ { "type": "Button", "looks": { "disabled": "#FFFFFF", "disabledSprite": "UI/Sprites/UI/inset" } } ],
      "change": {
        "Base": {
          "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 16, "padding": [24, 14, 24, 8], "controlsWidth": true, "reversed": true } ],
          "children": [ { "use": "UI/Missions/Check", "name": "doneForToday", "size": [68, 68], "components": [ { "type": "LayoutElement", "preferredWidth": 68 } ], "change": { "Base/Sign": { "size": [40, 40] } } } ] },
        "Base/Label": { "name": "collectLabel", "text": "COLLECT", "anchor": "center", "size": [100, 60] } } },
    { "name": "endTime", "rect": { "anchor": "bottomRight", "at": [-152, 68], "size": [280, 72] },
      "children": [
        { "use": "UI/Kit/Image", "name": "Clock", "anchor": "left", "at": [36, 0], "size": [60, 60], "sprite": "UI/Sprites/HUD/clock" },
        { "use": "UI/Kit/Label", "name": "endTimeText", "anchor": "stretch", "margins": [80, 8, 0, 8], "fontSize": 36, "align": "MiddleLeft" } ] } ],
  "children": [ { "use": "VFX/UI_Confetti", "name": "confettiVfx", "at": [0, 24], "active": false, "children": [ { "use": "VFX/UI_Streamers" } ] } ] }
