{ "name": "Achievement", "rect": { "size": [748, 232] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false }, { "type": "AchievementButtonScript", "stars": [ "Stars/Star0/Full", "Stars/Star1/Full", "Stars/Star2/Full" ] } ],
  "children": [
    { "name": "Picture", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [8, 1], "size": [188, -16] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, "RowTint" ] },
    { "use": "UI/Kit/Image", "name": "icon", "anchor": "left", "at": [102, 22], "size": [156, 156] },
    { "use": "UI/Kit/Stars", "name": "Stars", "anchor": "left", "at": [102, -78], "scale": 0.84 },
    { "use": "UI/Kit/Label", "name": "achievementName", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [98, -14], "size": [-236, 46], "fontSize": 38, "font": "Quicksand Heavy", "align": "MiddleLeft" },
    { "use": "UI/Kit/Label", "name": "description", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [98, -58], "size": [-236, 38], "fontSize": 30, "align": "MiddleLeft", "style": "GreyText" },
    { "use": "UI/Kit/Bar", "name": "progressBar", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [98, -100], "size": [-236, 38],
      "children": [ { "use": "UI/Kit/Image", "name": "FullSign", "active": false, "size": [30, 30], "sprite": "UI/Sprites/UI/sign_check", "color": "#7A4B12" } ] },
    { "name": "reward", "rect": { "anchor": "bottomLeft", "pivot": [0, 0.5], "at": [212, 52], "size": [200, 64] },
      "children": [
        { "use": "UI/Kit/Image", "name": "Heart", "anchor": "left", "at": [32, 0], "size": [64, 64], "sprite": "UI/Sprites/Store Icons/icon_heart" },
        { "use": "UI/Kit/Label", "name": "rewardsAmt", "anchor": "stretch", "margins": [68, 0, 0, 0], "fontSize": 40, "font": "Quicksand Heavy", "align": "MiddleLeft" } ] },
    { "use": "UI/Kit/ButtonGold", "name": "claimButton", "anchor": "bottomRight", "at": [-126, 54], "size": [224, 84], "fontSize": 34, "label": "COLLECT", "key": "collect" },
    { "use": "UI/Missions/Check", "name": "completeBackdrop", "anchor": "bottomRight", "at": [-126, 54] } ] }
