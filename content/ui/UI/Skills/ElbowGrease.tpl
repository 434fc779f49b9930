{ "name": "ElbowGrease", "rect": { "anchor": "stretch" },
  "components": [ "ElbowGreaseView" ],
  "children": [
    { "use": "UI/Kit/Field", "name": "Storage", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, 0], "size": [-40, 244],
      "children": [
        { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [124, 0], "size": [168, 168], "sprite": "UI/Sprites/Store Icons/icon_tears02" },
        { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [64, -28], "size": [-400, 52], "fontSize": 38, "align": "MiddleLeft", "text": "Your elbow grease", "key": "elbowGreaseStorage_label" },
        { "use": "UI/Kit/Bar", "name": "storageProgressBar", "anchor": "stretchMiddle", "at": [64, -20], "size": [-400, 64], "look": "UI/Sprites/UI/bar_blue" },
        { "use": "UI/Kit/Label", "name": "storageAmountText", "anchor": "bottomRight", "at": [-232, 40], "size": [320, 44], "fontSize": 30, "style": "GreyText", "align": "MiddleRight" },
        { "use": "UI/Kit/RoundButton", "name": "Info", "anchor": "right", "at": [-72, 0], "size": [80, 80], "icon": "UI/Sprites/HUD/question", "iconSize": [60, 60], "onClick": "ElbowGreaseView.ToggleToolTip(0)" } ] },
    { "use": "UI/Kit/Field", "name": "Market", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -264], "size": [-40, 292],
      "children": [
        { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [124, 0], "size": [168, 168], "sprite": "UI/Sprites/Store Icons/icon_tears_fill_3" },
        { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [64, -28], "size": [-400, 52], "fontSize": 38, "align": "MiddleLeft", "text": "Waiting at the market", "key": "elbowGreaseMarket_label" },
        { "use": "UI/Kit/Label", "name": "collectionAmountText", "anchor": "topRight", "at": [-232, -54], "size": [320, 44], "fontSize": 30, "style": "GreyText", "align": "MiddleRight" },
        { "use": "UI/Kit/Bar", "name": "collectionProgressBar", "anchor": "stretchMiddle", "at": [64, 4], "size": [-400, 64], "look": "UI/Sprites/UI/bar_blue" },
        { "use": "UI/Kit/Label", "name": "timeLeft", "anchor": "bottomLeft", "pivot": [0, 0.5], "at": [268, 64], "size": [420, 44], "fontSize": 30, "style": "GreyText", "align": "MiddleLeft" },
        { "use": "UI/Kit/ButtonGold", "name": "collectButton", "anchor": "bottomRight", "at": [-262, 60], "size": [260, 88], "label": "COLLECT", "key": "collect", "onClick": "ElbowGreaseView.OnCollectButtonTapped" },
        { "use": "UI/Kit/RoundButton", "name": "Info", "anchor": "right", "at": [-72, 0], "size": [80, 80], "icon": "UI/Sprites/HUD/question", "iconSize": [60, 60], "onClick": "ElbowGreaseView.ToggleToolTip(1)" } ] },
    { "use": "UI/Kit/IconButton", "name": "skillTreeButton", "anchor": "bottom", "at": [0, 60], "size": [560, 112], "icon": "UI/Sprites/HUD/skills", "label": "YOUR SKILLS", "key": "skills_button", "onClick": "TechTreeUIScript.ShowTechTree(true)" },
    { "use": "UI/Kit/Tooltip", "name": "storageTooltip", "active": false, "anchor": "topRight", "pivot": [0.85, 0], "at": [-92, -88], "size": [560, 120], "text": "Your contractors need elbow grease for every job. This is all that you can hold.", "key": "elbowGreaseStorage_tooltip" },
    { "use": "UI/Kit/Tooltip", "name": "collectionTooltip", "active": false, "anchor": "topRight", "pivot": [0.85, 0], "at": [-92, -352], "size": [560, 120], "text": "It grows by itself. More contractors and new cities bring more. Collect it in the city.", "key": "elbowGreaseMarket_tooltip" } ] }
