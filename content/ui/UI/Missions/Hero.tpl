{ "use": "UI/Missions/Mission", "name": "Hero", "size": [1512, 300],
  "change": {
    "ready": { "scale": 0 },
    "Picture": { "anchor": "stretch", "margins": [0, 0, 0, 0], "components": [ { "type": "Image", "enabled": false } ], "children": [ { "use": "UI/Kit/Sunburst" } ] },
    "content/techIcon": { "at": [248, 16], "size": [248, 248], "children": [ { "use": "UI/Kit/Image", "name": "Treasure", "anchor": "bottom", "at": [0, 26], "size": [400, 160], "sprite": "UI/Sprites/Things/treasure" } ] },
    "content/description": { "at": [60, -36], "size": [-1000, 64], "fontSize": 52 },
    "content/fullDescription": { "at": [60, -104], "size": [-1000, 48], "fontSize": 36 },
    "content/progressBar": { "at": [60, -188], "size": [-1000, 48] },
    "content/locked": { "at": [60, -186], "size": [-1000, 52] },
    "content/Rewards": { "anchor": "right", "pivot": [0.5, 0.5], "at": [-210, 66], "size": [276, 72], "scale": 1.5, "components": [ { "type": "HorizontalLayout", "alignment": "Center" } ] },
    "rerollButton": { "anchor": "bottomRight", "at": [-440, 78] },
    "goButton": { "at": [-210, 84], "size": [352, 116], "fontSize": 46 },
    "collectButton": { "at": [-210, 84], "size": [352, 116], "fontSize": 46 },
    "completedCheckmark": { "at": [-210, 84] } } }
