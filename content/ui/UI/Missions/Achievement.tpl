{ "name": "Achievement", "rect": { "size": [1280, 146] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false }, { "type": "AchievementButtonScript", "stars": [ "Stars/Star0/Full", "Stars/Star1/Full", "Stars/Star2/Full" ] } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "icon", "anchor": "left", "at": [96, 21], "size": [88, 88] },
    { "use": "UI/Kit/Stars", "name": "Stars", "anchor": "left", "at": [96, -45], "scale": 0.62 },
    { "use": "UI/Kit/Label", "name": "achievementName", "anchor": "stretch", "margins": [196, 88, 448, 8], "fontSize": 40, "align": "MiddleLeft" },
    { "use": "UI/Kit/Label", "name": "description", "anchor": "stretch", "margins": [196, 50, 448, 54], "fontSize": 28, "align": "MiddleLeft", "style": "GreyText" },
    { "use": "UI/Kit/Bar", "name": "progressBar", "anchor": "bottomLeft", "pivot": [0, 0], "at": [196, 16], "size": [640, 34],
      "children": [ { "use": "UI/Kit/Image", "name": "FullSign", "active": false, "size": [30, 30], "sprite": "UI/Sprites/UI/sign_check" } ] },
    { "name": "reward", "rect": { "anchor": "right", "pivot": [1, 0.5], "size": [148, 56] },
      "children": [
        { "use": "UI/Kit/Image", "name": "Heart", "anchor": "left", "at": [27, 0], "size": [54, 54], "sprite": "UI/Sprites/Store Icons/icon_heart" },
        { "use": "UI/Kit/Label", "name": "rewardsAmt", "anchor": "stretch", "margins": [60, 0, 0, 0], "fontSize": 34, "align": "MiddleLeft" } ] },
    { "use": "UI/Kit/ButtonGold", "name": "claimButton", "anchor": "right", "at": [-144, 0], "size": [240, 96], "fontSize": 36, "label": "COLLECT", "key": "collect" },
    { "use": "UI/Missions/Check", "name": "completeBackdrop", "anchor": "right", "at": [-144, 0] } ] }
