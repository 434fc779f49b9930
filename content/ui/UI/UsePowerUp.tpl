{ "use": "UI/Kit/Popup", "name": "UsePowerUp", "panelSize": [880, 760], "closesByTapOutside": true,
  "components": [ { "type": "PowerUpUsePromptUI", "durationText": "Panel/Content/Duration/Label", "useButtonText": "Panel/Content/useButton/Base/Label" } ],
  "content": [
    { "use": "UI/Kit/Image", "name": "Glow", "anchor": "top", "at": [0, -140], "size": [320, 320], "sprite": "UI/Sprites/UI/glow_gold" },
    { "use": "UI/Kit/Image", "name": "iconImage", "anchor": "top", "at": [0, -140], "size": [216, 216] },
    { "use": "UI/Kit/Label", "name": "multiplierText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -264], "size": [-80, 72], "fontSize": 60 },
    { "use": "UI/Kit/Label", "name": "mainText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -340], "size": [-80, 104], "fontSize": 36 },
    { "use": "UI/Kit/IconText", "name": "Duration", "anchor": "bottom", "at": [0, 148], "size": [400, 56], "icon": "UI/Sprites/HUD/clock", "fontSize": 38 },
    { "use": "UI/Kit/Button", "name": "useButton", "anchor": "bottom", "at": [0, 60], "size": [440, 108], "label": "ACTIVATE", "onClick": "PowerUpUsePromptUI.OnUseButtonClicked" } ] }
