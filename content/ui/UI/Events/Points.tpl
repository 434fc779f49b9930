{ "name": "Points", "rect": { "size": [720, 440] },
  "children": [
    { "use": "UI/Kit/RewardGlow", "name": "Glow", "at": [0, 96], "size": [640, 640] },
    { "use": "UI/Kit/Image", "name": "Token", "at": [0, 96], "size": [256, 256], "sprite": "UI/Sprites/Misc/icon_profit" },
    { "use": "UI/Kit/Label", "name": "Label", "at": [0, -104], "size": [900, 144], "fontSize": 116, "style": "WhiteText_Outline" } ] }
