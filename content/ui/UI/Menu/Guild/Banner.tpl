{ "use": "UI/Menu/Guild/League", "name": "Banner",
  "components": [ { "type": "Image", "enabled": false }, { "type": "GuildLeagueLegendTabScript", "pictures": "card_league_", "backgroundImage": "Picture" } ],
  "change": {
    "Title": { "rect": { "anchor": "center", "pivot": [0.5, 0.5], "at": [-506, -342], "size": [500, 72] } },
    "Title/headerLeftText": { "style": "DarkBrownText" }, "Title/headerRightText": { "style": "DarkBrownText" }, "Title/headerNumberText": { "style": "DarkBrownText" },
    "Title/headerImage": { "active": false },
    "Gives": { "components": [ { "type": "HorizontalLayout", "spacing": 16 } ], "rect": { "anchor": "center", "pivot": [0.5, 0.5], "at": [-506, -402], "size": [500, 56] } },
    "Gives/Contractor": { "style": "StandardText", "size": [190, 52] }, "Gives/Capital": { "style": "StandardText", "size": [120, 52] }, "Gives/Clout": { "style": "StandardText", "size": [120, 52] } },
  "children": [ { "use": "UI/Kit/Image", "name": "Picture", "at": [0, 168], "pivot": [0.5, 1], "size": [296, 370], "sprite": "UI/Sprites/HUD/squads" } ] }
