{ "name": "Mission", "rect": { "size": [748, 232] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false }, { "type": "MissionTabScript", "lockedText": "content/locked/Text", "goText": "goButton/Base/Label" } ],
  "children": [
    { "name": "Picture", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [8, 1], "size": [204, -16] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#CDEBF7", "raycastTarget": false } ] },
    { "name": "ready", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/row_gold", "raycastTarget": false } ],
      "children": [ { "name": "Ground", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [8, 1], "size": [204, -16] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFDF94", "raycastTarget": false } ] } ] },
    { "name": "content", "rect": { "anchor": "stretch" }, "components": [ "CanvasGroup" ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Shade", "anchor": "left", "at": [110, -84], "size": [190, 40], "sprite": "UI/Sprites/UI/glow", "color": "#4A37287A", "keepsAspect": false },
        { "use": "UI/Kit/Image", "name": "techIcon", "anchor": "left", "at": [110, 0], "size": [188, 188] },
        { "use": "UI/Kit/Label", "name": "description", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [105, -12], "size": [-250, 44], "fontSize": 38, "font": "Quicksand Heavy", "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "fullDescription", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [105, -54], "size": [-250, 36], "fontSize": 30, "align": "MiddleLeft", "style": "GreyText" },
        { "use": "UI/Kit/Bar", "name": "progressBar", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [105, -101], "size": [-250, 32], "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "color": "#D8C6A6" } ],
          "children": [ { "use": "UI/Kit/Image", "name": "FullSign", "active": false, "size": [28, 28], "sprite": "UI/Sprites/UI/sign_check" } ] },
        { "name": "locked", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [105, -100], "size": [-250, 40] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [20, 0], "size": [40, 40], "sprite": "UI/Sprites/HUD/lock" },
            { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [52, 0, 0, 0], "fontSize": 30, "align": "MiddleLeft" } ] },
        { "name": "Rewards", "rect": { "anchor": "bottomLeft", "pivot": [0, 0.5], "at": [222, 48], "size": [300, 72] }, "components": [ { "type": "HorizontalLayout", "alignment": "Left" } ],
          "children": [
            { "use": "UI/Missions/Reward", "name": "rewards0" },
            { "use": "UI/Missions/Reward", "name": "rewards1" } ] } ] },
    { "use": "UI/Kit/RoundButton", "name": "rerollButton", "anchor": "bottomLeft", "at": [50, 50], "size": [76, 76], "look": "UI/Sprites/UI/round_cream", "icon": "UI/Sprites/HUD/update", "iconSize": [54, 54] },
    { "use": "UI/Kit/Button", "name": "goButton", "anchor": "bottomRight", "at": [-120, 48], "size": [208, 80], "fontSize": 34 },
    { "use": "UI/Kit/ButtonGold", "name": "collectButton", "anchor": "bottomRight", "at": [-120, 48], "size": [208, 80], "fontSize": 34, "label": "COLLECT", "key": "collect" },
    { "use": "UI/Missions/Check", "name": "completedCheckmark", "anchor": "bottomRight", "at": [-120, 54] } ] }
