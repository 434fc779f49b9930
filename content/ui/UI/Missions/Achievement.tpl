{ "name": "Achievement", "rect": { "size": [1280, 152] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false }, { "type": "AchievementButtonScript", "stars": [ "Stars/Star0/Full", "Stars/Star1/Full", "Stars/Star2/Full" ] } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "icon", "anchor": "left", "at": [96, 16], "size": [108, 108] },
    { "use": "UI/Kit/Stars", "name": "Stars", "anchor": "left", "at": [96, -46], "scale": 0.68 },
    { "use": "UI/Kit/Label", "name": "achievementName", "anchor": "stretch", "margins": [196, 94, 448, 10], "fontSize": 40, "align": "MiddleLeft" },
    { "use": "UI/Kit/Label", "name": "description", "anchor": "stretch", "margins": [196, 54, 448, 56], "fontSize": 28, "align": "MiddleLeft", "style": "GreyText" },
    { "use": "UI/Kit/Bar", "name": "progressBar", "anchor": "bottomLeft", "pivot": [0, 0], "at": [196, 18], "size": [600, 34] },
    { "use": "UI/Kit/Image", "name": "Heart", "anchor": "right", "at": [-392, 0], "size": [54, 54], "sprite": "UI/Sprites/Store Icons/icon_heart" },
    { "use": "UI/Kit/Label", "name": "rewardsAmt", "anchor": "right", "at": [-316, 0], "size": [88, 56], "fontSize": 34, "align": "MiddleLeft" },
    { "use": "UI/Kit/ButtonGold", "name": "claimButton", "anchor": "right", "at": [-144, 0], "size": [240, 96], "fontSize": 36, "label": "COLLECT", "key": "collect" },
    { "use": "UI/Missions/Check", "name": "completeBackdrop", "anchor": "right", "at": [-144, 0] } ] }
