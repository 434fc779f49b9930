{ "name": "Mission", "rect": { "size": [748, 192] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false }, { "type": "MissionTabScript", "lockedText": "content/locked/Text", "goText": "goButton/Base/Label" } ],
  "children": [
    { "name": "Picture", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [8, 1], "size": [142, -16] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#CDEBF7", "raycastTarget": false } ] },
    { "name": "ready", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/row_gold", "raycastTarget": false } ],
      "children": [ { "name": "Ground", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [8, 1], "size": [142, -16] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFDF94", "raycastTarget": false } ] } ] },
    { "name": "content", "rect": { "anchor": "stretch" }, "components": [ "CanvasGroup" ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Shade", "anchor": "left", "at": [79, -60], "size": [136, 30], "sprite": "UI/Sprites/UI/glow", "color": "#4A37287A", "keepsAspect": false },
        { "use": "UI/Kit/Image", "name": "techIcon", "anchor": "left", "at": [79, 0], "size": [134, 134] },
        { "use": "UI/Kit/Label", "name": "description", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [-30, -16], "size": [-392, 46], "fontSize": 38, "font": "Quicksand Heavy", "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "fullDescription", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [-30, -62], "size": [-392, 66], "fontSize": 28, "align": "MiddleLeft" },
        { "use": "UI/Kit/Bar", "name": "progressBar", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [-30, -134], "size": [-392, 38], "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "color": "#D8C6A6" } ],
          "children": [ { "use": "UI/Kit/Image", "name": "FullSign", "active": false, "size": [32, 32], "sprite": "UI/Sprites/UI/sign_check" } ] },
        { "name": "locked", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [-30, -130], "size": [-392, 44] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [20, 0], "size": [40, 40], "sprite": "UI/Sprites/HUD/lock" },
            { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [52, 0, 0, 0], "fontSize": 30, "align": "MiddleLeft" } ] },
        { "name": "Rewards", "rect": { "anchor": "topRight", "pivot": [0.5, 0.5], "at": [-116, -52], "size": [216, 64] }, "components": [ { "type": "HorizontalLayout", "alignment": "Center" } ],
          "children": [
            { "use": "UI/Missions/Reward", "name": "rewards0", "size": [108, 56], "change": { "Icon": { "at": [24, 0], "size": [48, 48] }, "Label": { "margins": [56, 0, 0, 0], "fontSize": 34 } } },
            { "use": "UI/Missions/Reward", "name": "rewards1", "size": [108, 56], "change": { "Icon": { "at": [24, 0], "size": [48, 48] }, "Label": { "margins": [56, 0, 0, 0], "fontSize": 34 } } } ] } ] },
    { "use": "UI/Kit/RoundButton", "name": "rerollButton", "anchor": "bottomLeft", "at": [44, 44], "size": [72, 72], "look": "UI/Sprites/UI/round_cream", "icon": "UI/Sprites/HUD/update", "iconSize": [52, 52] },
    { "use": "UI/Kit/Button", "name": "goButton", "anchor": "bottomRight", "at": [-116, 58], "size": [204, 76], "fontSize": 32, "change": { "Base/Label": { "margins": [14, 16, 14, 10] } } },
    { "use": "UI/Kit/ButtonGold", "name": "collectButton", "anchor": "bottomRight", "at": [-116, 58], "size": [204, 76], "fontSize": 32, "label": "COLLECT", "key": "collect", "change": { "Base/Label": { "margins": [14, 16, 14, 10] } } },
    { "use": "UI/Missions/Check", "name": "completedCheckmark", "anchor": "bottomRight", "at": [-116, 60] } ] }
