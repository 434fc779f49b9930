{ "name": "CompleteAll", "rect": { "size": [1280, 152] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false }, { "type": "MissionTabCompleteAllUIScript", "RewardIcon": "Reward/Icon", "RewardAmount": "Reward/Label" } ],
  "children": [
    { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [40, 98, 580, 8], "fontSize": 38, "align": "MiddleLeft", "text": "Claim daily missions for a big reward!", "key": "dailyMissions_completeAll" },
    { "name": "Line", "rect": { "anchor": "bottomLeft", "pivot": [0, 0], "at": [40, 44], "size": [880, 24] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "color": "#D8C6A6", "raycastTarget": false } ],
      "children": [ { "name": "HighlightedLine", "rect": { "anchor": "stretch", "margins": [3, 3, 3, 3] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_gold", "fill": "Horizontal", "raycastTarget": false } ] } ] },
    { "name": "Dots", "rect": { "anchor": "bottomLeft", "pivot": [0, 0], "at": [40, 16], "size": [880, 80] }, "components": [ { "type": "HorizontalLayout", "alignment": "Center", "expandsWidth": true } ],
      "children": [
        { "name": "dot", "rect": { "size": [68, 68] }, "components": [ "MissionTabDotScript", { "type": "Animator", "controller": "UI/Missions/Dot", "unscaled": true } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Flash", "size": [280, 280], "scale": 0, "sprite": "UI/Sprites/UI/glow_gold" },
            { "name": "InProgress", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_cream", "raycastTarget": false } ] },
            { "name": "Completed", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_gold", "raycastTarget": false } ],
              "children": [ { "use": "UI/Kit/Image", "name": "Sign", "at": [0, 3], "size": [38, 38], "sprite": "UI/Sprites/UI/sign_check" } ] },
            { "use": "UI/Kit/Label", "name": "ID", "anchor": "stretch", "margins": [8, 10, 8, 6], "fontSize": 34 } ] } ] },
    { "use": "UI/Kit/Image", "name": "Gift", "anchor": "right", "at": [-502, 6], "size": [112, 112], "sprite": "UI/Sprites/HUD/gift" },
    { "use": "UI/Missions/Reward", "name": "Reward", "anchor": "right", "at": [-360, 0], "size": [164, 60] },
    { "use": "UI/Kit/ButtonGold", "name": "CollectButton", "anchor": "right", "at": [-144, 0], "size": [240, 96], "fontSize": 36, "label": "COLLECT", "key": "collect" },
    { "use": "UI/Missions/Check", "name": "completedCheckmark", "anchor": "right", "at": [-144, 0] } ] }
