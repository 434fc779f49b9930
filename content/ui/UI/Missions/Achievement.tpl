{ "name": "Achievement", "rect": { "size": [1280, 146] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false }, { "type": "AchievementButtonScript", "stars": [ "Stars/Star0/Full", "Stars/Star1/Full", "Stars/Star2/Full" ] } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "icon", "anchor": "left", "at": [96, 21], "size": [92, 92] },
    { "use": "UI/Kit/Stars", "name": "Stars", "anchor": "left", "at": [96, -46], "scale": 0.62 },
    { "use": "UI/Kit/Label", "name": "achievementName", "anchor": "stretch", "margins": [196, 90, 448, 6], "fontSize": 40, "font": "Quicksand Heavy", "align": "MiddleLeft" },
    { "use": "UI/Kit/Label", "name": "description", "anchor": "stretch", "margins": [196, 48, 448, 54], "fontSize": 32, "align": "MiddleLeft", "style": "GreyText" },
    { "use": "UI/Kit/Bar", "name": "progressBar", "anchor": "bottomLeft", "pivot": [0, 0], "at": [196, 14], "size": [712, 34], "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "color": "#D8C6A6" } ],
      "change": { "ProgressBarText": { "anchor": "right", "pivot": [0, 0.5], "at": [16, 0], "size": [132, 48], "fontSize": 36, "align": "MiddleLeft", "style": "StandardText" } },
      "children": [ { "use": "UI/Kit/Image", "name": "FullSign", "active": false, "size": [30, 30], "sprite": "UI/Sprites/UI/sign_check" } ] },
    { "name": "reward", "rect": { "anchor": "right", "pivot": [1, 0.5], "size": [164, 60] },
      "children": [
        { "use": "UI/Kit/Image", "name": "Heart", "anchor": "left", "at": [30, 0], "size": [60, 60], "sprite": "UI/Sprites/Store Icons/icon_heart" },
        { "use": "UI/Kit/Label", "name": "rewardsAmt", "anchor": "stretch", "margins": [68, 0, 0, 0], "fontSize": 40, "font": "Quicksand Heavy", "align": "MiddleLeft" } ] },
    { "use": "UI/Kit/ButtonGold", "name": "claimButton", "anchor": "right", "at": [-144, 0], "size": [240, 96], "fontSize": 36, "label": "COLLECT", "key": "collect" },
    { "use": "UI/Missions/Check", "name": "completeBackdrop", "anchor": "right", "at": [-144, 0] } ] }
