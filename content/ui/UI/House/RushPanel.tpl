{ "name": "RushPanel", "rect": { "anchor": "center", "at": [0, 24], "size": [1000, 240] }, "components": [ "RenovationRushUIScript" ],
  "children": [
    { "name": "panel", "rect": { "anchor": "stretch" },
      "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 24 } ],
      "children": [
        { "use": "UI/House/RushButton", "name": "bloodButton", "icon": "UI/Sprites/Things/heart", "onClick": "RenovationRushUIScript.OnHeartsButtonTapped", "change": { "Base/Label": { "name": "bloodCostText" } } },
        { "use": "UI/House/RushButton", "name": "videoButton", "icon": "UI/Sprites/Things/clapper", "onClick": "RenovationRushUIScript.OnVideoButtonTapped", "change": { "Base/Label": { "name": "videoTimeReduction" } } },
        { "use": "UI/House/RushButton", "name": "miniGameButton", "icon": "UI/Sprites/Things/gamepad", "onClick": "RenovationRushUIScript.OnMiniGameButtonTapped", "change": { "Base/Label": { "name": "miniGameCostText" } } },
        { "use": "UI/House/RushButton", "name": "ravurerButton", "icon": "UI/Sprites/Things/truck", "onClick": "RenovationRushUIScript.OnRavurerButtonTapped", "label": "FREE", "key": "rush_free" } ] } ] }
