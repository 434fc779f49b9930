{ "use": "UI/FirstRun/Menu", "name": "Achievement", "panelSize": [880, 720], "title": "ACHIEVEMENT", "key": "firstHouse_achievement",
  "change": { "Panel/Header": { "look": "UI/Sprites/UI/header_gold" }, "Panel/Header/Title": { "style": "DarkBrownText" } },
  "content": [
    { "use": "UI/Kit/RewardGlow", "anchor": "top", "at": [0, -184], "size": [440, 440] },
    { "use": "UI/Kit/Image", "name": "Trophy", "anchor": "top", "at": [0, -184], "size": [288, 288], "sprite": "UI/Sprites/Things/trophy" },
    { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretchBottom", "at": [0, 180], "size": [-48, 88], "fontSize": 44, "key": "firstHouse_sold", "text": "You sold your first house!" },
    { "use": "UI/Kit/Button", "name": "continueButton", "anchor": "bottom", "at": [0, 56], "size": [400, 116], "key": "continue", "label": "CONTINUE" } ] }
