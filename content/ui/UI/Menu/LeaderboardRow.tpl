{ "name": "LeaderboardRow", "rect": { "size": [900, 104] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, "ImageColorHelper" ],
  "children": [
    { "use": "UI/Kit/Image", "name": "RankingImage", "anchor": "left", "at": [64, 0], "size": [84, 84], "sprite": "UI/Sprites/UI/disc",
      "children": [ { "use": "UI/Kit/Label", "name": "RankingText", "anchor": "stretch", "margins": [8, 8, 8, 8], "fontSize": 34 } ] },
    { "use": "UI/Kit/Avatar", "name": "Player", "anchor": "left", "at": [168, 0], "size": [88, 88] },
    { "use": "UI/Kit/Label", "name": "UsernameText", "anchor": "stretch", "margins": [232, 8, 300, 8], "fontSize": 36, "align": "MiddleLeft" },
    { "use": "UI/Kit/Label", "name": "PointsText", "anchor": "right", "pivot": [1, 0.5], "at": [-96, 0], "size": [200, 60], "fontSize": 36, "align": "MiddleRight" },
    { "use": "UI/Kit/Image", "name": "ProfitIcon", "anchor": "right", "at": [-52, 0], "size": [60, 60], "sprite": "UI/Sprites/Misc/icon_profit" },
    { "use": "UI/Kit/Image", "name": "CloutIcon", "active": false, "anchor": "right", "at": [-52, 0], "size": [60, 60], "sprite": "UI/Sprites/Voting/icon_clout" } ] }
