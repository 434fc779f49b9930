{ "use": "UI/HUD/FanfareCard", "name": "RankFanfare",
  "change": { "Card/Panel": { "children": [
    { "use": "UI/Kit/Image", "name": "CurrentProgressionIcon", "anchor": "top", "at": [-220, -220], "size": [170, 170] },
    { "use": "UI/Kit/Label", "name": "CurrentValueText", "anchor": "top", "at": [-220, -336], "size": [260, 50], "fontSize": 36, "style": "GreyText" },
    { "use": "UI/Kit/Image", "name": "Arrow", "anchor": "top", "at": [-32, -220], "size": [96, 96], "sprite": "UI/Sprites/UI/sign_next", "color": "#2BA59A" },
    { "use": "UI/Kit/Image", "name": "NewProgressionIcon", "anchor": "top", "at": [190, -210], "size": [240, 240] },
    { "use": "UI/Kit/Label", "name": "UpdatedValueText", "anchor": "top", "at": [190, -362], "size": [300, 56], "fontSize": 44 } ] } } }
