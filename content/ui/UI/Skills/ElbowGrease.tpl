{ "name": "ElbowGrease", "rect": { "anchor": "stretch" },
  "components": [ "ElbowGreaseView" ],
  "children": [
    { "name": "Stall", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 440] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "View", "anchor": "stretch", "sprite": "UI/Sprites/Scenes/market", "components": [ { "type": "Image", "overflows": true } ] },
        { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "keepsAspect": false } ] },
    { "use": "UI/Kit/ButtonGold", "name": "collectButton", "anchor": "topRight", "at": [-236, -366], "size": [408, 120], "fontSize": 52, "label": "COLLECT", "key": "collect", "onClick": "ElbowGreaseView.OnCollectButtonTapped" },
    { "name": "Market", "rect": { "anchor": "topLeft", "at": [324, -538], "size": [640, 176] },
      "children": [
        { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [-32, -8], "size": [-124, 48], "fontSize": 38, "align": "MiddleLeft", "text": "Waiting at the market", "key": "elbowGreaseMarket_label" },
        { "use": "UI/Kit/Bar", "name": "collectionProgressBar", "anchor": "stretchMiddle", "at": [0, -6], "size": [-56, 56], "look": "UI/Sprites/UI/bar_blue" },
        { "use": "UI/Kit/Label", "name": "timeLeft", "anchor": "bottomLeft", "pivot": [0, 0.5], "at": [28, 26], "size": [320, 44], "fontSize": 30, "style": "GreyText", "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "collectionAmountText", "anchor": "bottomRight", "pivot": [1, 0.5], "at": [-28, 26], "size": [190, 44], "fontSize": 30, "style": "GreyText", "align": "MiddleRight" },
        { "use": "UI/Kit/RoundButton", "name": "Info", "anchor": "topRight", "at": [-42, -36], "size": [72, 72], "icon": "UI/Sprites/HUD/question", "iconSize": [54, 54], "onClick": "ElbowGreaseView.ToggleToolTip(1)" } ] },
    { "name": "Storage", "rect": { "anchor": "topRight", "at": [-324, -538], "size": [640, 176] },
      "children": [
        { "use": "UI/Kit/Image", "name": "Icon", "anchor": "topLeft", "at": [52, -34], "size": [64, 64], "sprite": "UI/Sprites/Store Icons/icon_tears02" },
        { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [4, -8], "size": [-196, 48], "fontSize": 38, "align": "MiddleLeft", "text": "Your elbow grease", "key": "elbowGreaseStorage_label" },
        { "use": "UI/Kit/Bar", "name": "storageProgressBar", "anchor": "stretchMiddle", "at": [0, -6], "size": [-56, 56], "look": "UI/Sprites/UI/bar_teal" },
        { "use": "UI/Kit/Label", "name": "storageAmountText", "anchor": "bottomRight", "pivot": [1, 0.5], "at": [-28, 26], "size": [320, 44], "fontSize": 30, "style": "GreyText", "align": "MiddleRight" },
        { "use": "UI/Kit/RoundButton", "name": "Info", "anchor": "topRight", "at": [-42, -36], "size": [72, 72], "icon": "UI/Sprites/HUD/question", "iconSize": [54, 54], "onClick": "ElbowGreaseView.ToggleToolTip(0)" } ] },
    { "use": "UI/Kit/IconButton", "name": "skillTreeButton", "anchor": "bottom", "at": [0, 52], "size": [560, 104], "icon": "UI/Sprites/HUD/skills", "label": "YOUR SKILLS", "key": "skills_button", "onClick": "TechTreeUIScript.ShowTechTree(true)" },
    { "use": "UI/Kit/Tooltip", "name": "storageTooltip", "active": false, "anchor": "topRight", "pivot": [1, 0], "at": [-4, -436], "size": [600, 120], "text": "Your contractors need elbow grease for every job. This is all that you can hold.", "key": "elbowGreaseStorage_tooltip" },
    { "use": "UI/Kit/Tooltip", "name": "collectionTooltip", "active": false, "anchor": "topLeft", "pivot": [0.07, 0], "at": [530, -436], "size": [560, 120], "text": "It grows by itself. More contractors and new cities bring more. Collect it in the city.", "key": "elbowGreaseMarket_tooltip" } ] }
