{ "name": "Mission", "rect": { "size": [1512, 148] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false }, { "type": "Animator", "controller": "UI/Missions/Mission", "unscaled": true }, { "type": "MissionTabScript", "lockedText": "content/locked/Text", "goText": "goButton/Base/Label" } ],
  "children": [
    { "name": "Picture", "rect": { "anchor": "stretch" },
      "children": [
        { "name": "Room", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [8, 1], "size": [232, -16] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" }, "RowTint" ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Light", "size": [300, 240], "sprite": "UI/Sprites/UI/glow", "color": "#FFF3D0C0", "keepsAspect": false },
            { "name": "Floor", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "size": [0, 40] }, "components": [ { "type": "Image", "color": "#DDA66C", "raycastTarget": false } ] },
            { "name": "Skirting", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 40], "size": [0, 8] }, "components": [ { "type": "Image", "color": "#FFF8EC", "raycastTarget": false } ] } ] } ] },
    { "name": "ready", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/row_gold", "raycastTarget": false } ] },
    { "name": "content", "rect": { "anchor": "stretch" }, "components": [ "CanvasGroup" ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Shade", "anchor": "left", "at": [124, -54], "size": [170, 30], "sprite": "UI/Sprites/UI/glow", "color": "#4A372866", "keepsAspect": false },
        { "use": "UI/Kit/Image", "name": "techIcon", "anchor": "left", "at": [124, 6], "size": [148, 148] },
        { "use": "UI/Kit/Label", "name": "description", "anchor": "topLeft", "pivot": [0, 1], "at": [264, -18], "size": [504, 48], "fontSize": 40, "font": "Quicksand Heavy", "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "fullDescription", "anchor": "topLeft", "pivot": [0, 1], "at": [264, -66], "size": [504, 72], "fontSize": 28, "align": "UpperLeft", "style": "GreyText" },
        { "use": "UI/Kit/Bar", "name": "progressBar", "anchor": "right", "at": [-630, 2], "size": [200, 44],
          "children": [ { "use": "UI/Kit/Image", "name": "FullSign", "active": false, "size": [32, 32], "sprite": "UI/Sprites/UI/sign_check", "color": "#7A4B12" } ] },
        { "name": "locked", "rect": { "anchor": "right", "at": [-626, 2], "size": [216, 84] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [24, 0], "size": [48, 48], "sprite": "UI/Sprites/HUD/lock" },
            { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [56, 0, 0, 0], "fontSize": 30, "align": "MiddleLeft" } ] },
        { "name": "Rewards", "rect": { "anchor": "right", "at": [-384, 2], "size": [248, 64] }, "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 12, "controlsWidth": true } ],
          "children": [
            { "use": "UI/Kit/IconText", "name": "rewards0", "size": [116, 64], "fontSize": 32, "change": { "Label": { "font": "Quicksand Heavy" } } },
            { "use": "UI/Kit/IconText", "name": "rewards1", "size": [116, 64], "fontSize": 32, "change": { "Label": { "font": "Quicksand Heavy" } } } ] } ] },
    { "use": "UI/Kit/RoundButton", "name": "rerollButton", "anchor": "bottomLeft", "at": [44, 44], "size": [72, 72], "look": "UI/Sprites/UI/round_cream", "icon": "UI/Sprites/HUD/update", "iconSize": [52, 52] },
    { "use": "UI/Kit/ButtonPlain", "name": "goButton", "anchor": "right", "at": [-136, 0], "size": [216, 88], "fontSize": 36, "change": { "Base/Label": { "margins": [14, 16, 14, 10] } } },
    { "use": "UI/Kit/ButtonGold", "name": "collectButton", "anchor": "right", "at": [-136, 0], "size": [216, 88], "fontSize": 36, "label": "COLLECT", "key": "collect", "change": { "Base/Label": { "margins": [14, 16, 14, 10] } } },
    { "use": "UI/Kit/Image", "name": "Flash", "anchor": "right", "at": [-136, 0], "size": [400, 400], "scale": 0, "sprite": "UI/Sprites/UI/glow_gold" },
    { "use": "UI/Missions/Check", "name": "completedCheckmark", "anchor": "right", "at": [-136, 0] } ] }
