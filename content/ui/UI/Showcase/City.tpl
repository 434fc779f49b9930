{ "use": "UI/Kit/Row", "name": "City", "size": [820, 148],
  "components": [ { "type": "ViewVotingSubmittedButton", "capitalSprite": "UI/Sprites/Misc/icon_capital", "guildCapitalSprite": "UI/Sprites/HUD/squads" } ],
  "content": [
    { "name": "readyGlow", "active": false, "rect": { "anchor": "stretch", "margins": [-8, -8, -8, -8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/frame_gold", "raycastTarget": false } ] },
    { "use": "UI/Kit/Image", "name": "HouseIcon", "anchor": "left", "at": [84, 0], "size": [136, 136] },
    { "use": "UI/Kit/Label", "name": "CityNameText", "anchor": "stretch", "margins": [164, 64, 316, 16], "align": "MiddleLeft", "fontSize": 38 },
    { "use": "UI/Kit/Label", "name": "HouseType", "anchor": "bottomLeft", "at": [268, 44], "size": [208, 44], "align": "MiddleLeft", "fontSize": 30, "style": "GreyText" },
    { "name": "AnteAmount", "rect": { "anchor": "bottomLeft", "at": [460, 44], "size": [180, 48] },
      "children": [
        { "use": "UI/Kit/Image", "name": "AnteAmountIcon", "anchor": "left", "at": [24, 0], "size": [44, 44] },
        { "use": "UI/Kit/Label", "name": "AnteAmountText", "anchor": "stretch", "margins": [52, 0, 0, 0], "align": "MiddleLeft", "fontSize": 30 } ] },
    { "use": "UI/Kit/ButtonGold", "name": "Button", "anchor": "right", "at": [-156, 0], "size": [280, 96], "change": { "Base/Label": { "name": "ButtonText", "fontSize": 32 } },
      "children": [ { "use": "UI/Kit/Image", "name": "lockSign", "anchor": "topLeft", "at": [8, -10], "size": [60, 60], "sprite": "UI/Sprites/HUD/lock" } ] },
    { "name": "TimerParent", "active": false, "rect": { "anchor": "right", "at": [-156, 0], "size": [264, 72] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Clock", "anchor": "left", "at": [40, 0], "size": [56, 56], "sprite": "UI/Sprites/HUD/clock" },
        { "use": "UI/Kit/Label", "name": "TimerText", "anchor": "stretch", "margins": [72, 6, 16, 4], "fontSize": 32, "style": "WhiteText" } ] },
    { "name": "ViewReceivedObject", "active": false, "rect": { "anchor": "topRight", "at": [-156, 0], "size": [208, 44] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_coral", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "ViewReceivedText", "anchor": "stretch", "margins": [12, 2, 12, 2], "fontSize": 28, "style": "WhiteText" } ] } ] }
