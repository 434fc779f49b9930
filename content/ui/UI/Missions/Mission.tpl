{ "name": "Mission", "rect": { "size": [1280, 152] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false }, { "type": "MissionTabScript", "lockedText": "content/locked/Text", "goText": "goButton/Base/Label" } ],
  "children": [
    { "name": "content", "rect": { "anchor": "stretch" }, "components": [ "CanvasGroup" ],
      "children": [
        { "use": "UI/Kit/Image", "name": "techIcon", "anchor": "left", "at": [88, 0], "size": [128, 128] },
        { "use": "UI/Kit/Label", "name": "description", "anchor": "stretch", "margins": [176, 92, 572, 10], "fontSize": 40, "font": "Quicksand Heavy", "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "fullDescription", "anchor": "stretch", "margins": [176, 50, 572, 58], "fontSize": 32, "align": "MiddleLeft", "style": "GreyText" },
        { "use": "UI/Kit/Bar", "name": "progressBar", "anchor": "bottomLeft", "pivot": [0, 0], "at": [176, 16], "size": [600, 32], "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "color": "#D8C6A6" } ],
          "change": { "ProgressBarText": { "anchor": "right", "pivot": [0, 0.5], "at": [16, 0], "size": [132, 48], "fontSize": 36, "align": "MiddleLeft", "style": "StandardText" } },
          "children": [ { "use": "UI/Kit/Image", "name": "FullSign", "active": false, "size": [30, 30], "sprite": "UI/Sprites/UI/sign_check" } ] },
        { "name": "locked", "rect": { "anchor": "bottomLeft", "pivot": [0, 0], "at": [176, 14], "size": [520, 44] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [22, 0], "size": [44, 44], "sprite": "UI/Sprites/HUD/lock" },
            { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [56, 2, 0, 2], "fontSize": 32, "align": "MiddleLeft" } ] },
        { "name": "Rewards", "rect": { "anchor": "right", "at": [-456, 0], "size": [200, 128] }, "components": [ { "type": "VerticalLayout", "alignment": "Center", "spacing": 8 } ],
          "children": [
            { "use": "UI/Missions/Reward", "name": "rewards0" },
            { "use": "UI/Missions/Reward", "name": "rewards1" } ] } ] },
    { "use": "UI/Kit/RoundButton", "name": "rerollButton", "anchor": "right", "at": [-316, 0], "size": [76, 76], "look": "UI/Sprites/UI/round_cream", "icon": "UI/Sprites/HUD/update", "iconSize": [54, 54] },
    { "use": "UI/Kit/Button", "name": "goButton", "anchor": "right", "at": [-144, 0], "size": [240, 96], "fontSize": 36 },
    { "use": "UI/Kit/ButtonGold", "name": "collectButton", "anchor": "right", "at": [-144, 0], "size": [240, 96], "fontSize": 36, "label": "COLLECT", "key": "collect", "change": { "Base": { "children": [ { "use": "UI/Kit/Sheen", "name": "Sheen", "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold" } ] } ] } } },
    { "use": "UI/Missions/Check", "name": "completedCheckmark", "anchor": "right", "at": [-144, 0] } ] }
