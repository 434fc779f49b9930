{ "name": "ElbowGrease", "rect": { "anchor": "stretch" },
  "components": [ "ElbowGreaseView" ],
  "children": [
    { "use": "UI/Kit/Window", "name": "Stalls", "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 376], "picture": "square_market",
      "children": [
        { "name": "Counter", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "size": [0, 96] }, "components": [ { "type": "Image", "color": "#B57C45", "raycastTarget": false } ],
          "children": [
            { "name": "Top", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 62] }, "components": [ { "type": "Image", "color": "#E3B077", "raycastTarget": false } ] },
            { "name": "Edge", "rect": { "anchor": "stretchTop", "at": [0, -60], "size": [0, 6] }, "components": [ { "type": "Image", "color": "#F6D3A2", "raycastTarget": false } ] },
            { "use": "UI/Kit/Image", "name": "Shade", "anchor": "topLeft", "at": [260, -46], "size": [480, 72], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#4A2F1AC0" } ] },
        { "use": "UI/Kit/Image", "name": "Bucket", "anchor": "bottomLeft", "at": [176, 152], "size": [232, 232], "sprite": "UI/Sprites/Store Icons/icon_tears_fill_3" },
        { "use": "UI/Kit/Image", "name": "Grapes", "anchor": "bottomLeft", "at": [352, 88], "size": [104, 104], "sprite": "UI/Sprites/Things/grapes" },
        { "use": "UI/Kit/Image", "name": "Apple", "anchor": "bottomLeft", "at": [432, 68], "size": [72, 72], "sprite": "UI/Sprites/Things/apple" } ] },
    { "use": "UI/Kit/ButtonGold", "name": "collectButton", "anchor": "topRight", "at": [-232, -308], "size": [400, 116], "fontSize": 52, "label": "COLLECT", "key": "collect", "onClick": "ElbowGreaseView.OnCollectButtonTapped" },
    { "use": "UI/Kit/Field", "name": "Market", "anchor": "topLeft", "at": [288, -504], "size": [576, 220],
      "children": [
        { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [-32, -20], "size": [-124, 52], "fontSize": 36, "align": "MiddleLeft", "text": "Waiting at the market", "key": "elbowGreaseMarket_label" },
        { "use": "UI/Kit/Bar", "name": "collectionProgressBar", "anchor": "stretchMiddle", "at": [0, -14], "size": [-56, 64], "look": "UI/Sprites/UI/bar_blue" },
        { "use": "UI/Kit/Label", "name": "timeLeft", "anchor": "bottomLeft", "pivot": [0, 0.5], "at": [28, 36], "size": [320, 44], "fontSize": 30, "style": "GreyText", "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "collectionAmountText", "anchor": "bottomRight", "pivot": [1, 0.5], "at": [-28, 36], "size": [190, 44], "fontSize": 30, "style": "GreyText", "align": "MiddleRight" },
        { "use": "UI/Kit/RoundButton", "name": "Info", "anchor": "topRight", "at": [-46, -44], "size": [72, 72], "icon": "UI/Sprites/HUD/question", "iconSize": [54, 54], "onClick": "ElbowGreaseView.ToggleToolTip(1)" } ] },
    { "use": "UI/Kit/Field", "name": "Storage", "anchor": "topRight", "at": [-288, -504], "size": [576, 220],
      "children": [
        { "use": "UI/Kit/Image", "name": "Icon", "anchor": "topLeft", "at": [52, -46], "size": [72, 72], "sprite": "UI/Sprites/Store Icons/icon_tears02" },
        { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [4, -20], "size": [-196, 52], "fontSize": 36, "align": "MiddleLeft", "text": "Your elbow grease", "key": "elbowGreaseStorage_label" },
        { "use": "UI/Kit/Bar", "name": "storageProgressBar", "anchor": "stretchMiddle", "at": [0, -14], "size": [-56, 64], "look": "UI/Sprites/UI/bar_teal" },
        { "use": "UI/Kit/Label", "name": "storageAmountText", "anchor": "bottomRight", "pivot": [1, 0.5], "at": [-28, 36], "size": [320, 44], "fontSize": 30, "style": "GreyText", "align": "MiddleRight" },
        { "use": "UI/Kit/RoundButton", "name": "Info", "anchor": "topRight", "at": [-46, -44], "size": [72, 72], "icon": "UI/Sprites/HUD/question", "iconSize": [54, 54], "onClick": "ElbowGreaseView.ToggleToolTip(0)" } ] },
    { "use": "UI/Kit/IconButton", "name": "skillTreeButton", "anchor": "bottom", "at": [0, 52], "size": [560, 104], "icon": "UI/Sprites/HUD/skills", "label": "YOUR SKILLS", "key": "skills_button", "onClick": "TechTreeUIScript.ShowTechTree(true)" },
    { "use": "UI/Kit/Tooltip", "name": "storageTooltip", "active": false, "anchor": "topRight", "pivot": [1, 0], "at": [-4, -396], "size": [560, 120], "text": "Your contractors need elbow grease for every job. This is all that you can hold.", "key": "elbowGreaseStorage_tooltip" },
    { "use": "UI/Kit/Tooltip", "name": "collectionTooltip", "active": false, "anchor": "topLeft", "pivot": [0.07, 0], "at": [530, -396], "size": [560, 120], "text": "It grows by itself. More contractors and new cities bring more. Collect it in the city.", "key": "elbowGreaseMarket_tooltip" } ] }
