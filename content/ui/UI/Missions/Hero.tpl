{ "use": "UI/Missions/Mission", "name": "Hero", "size": [1512, 300],
  "change": {
    "ready": { "scale": 0 },
    "Picture": { "anchor": "stretch", "margins": [0, 0, 0, 0], "components": [ { "type": "Image", "enabled": false } ], "children": [
      { "use": "UI/Kit/Sunburst", "color": "#2C93D6", "children": [
        { "use": "UI/Kit/Image", "name": "Prize", "anchor": "right", "at": [-210, 62], "size": [520, 520], "sprite": "UI/Sprites/UI/glow_gold" } ] } ] },
    "content/Shade": { "at": [248, -116], "size": [460, 70] },
    "content/techIcon": { "at": [248, 16], "size": [248, 248], "children": [ { "use": "UI/Kit/Image", "name": "Treasure", "anchor": "bottom", "at": [0, 26], "size": [400, 160], "sprite": "UI/Sprites/Things/treasure" } ] },
    "content/description": { "at": [60, -36], "size": [-1000, 64], "fontSize": 56, "components": [ { "type": "CMTextUIHelper", "currentColorType": "WhiteText_Outline" } ] },
    "content/fullDescription": { "at": [60, -104], "size": [-1000, 48], "fontSize": 36, "components": [ { "type": "CMTextUIHelper", "currentColorType": "WhiteText_Outline" } ] },
    "content/progressBar": { "at": [60, -188], "size": [-1000, 48] },
    "content/locked": { "at": [60, -186], "size": [-1000, 52] },
    "content/locked/Text": { "components": [ { "type": "CMTextUIHelper", "currentColorType": "WhiteText_Outline" } ] },
    "content/Rewards": { "anchor": "right", "pivot": [0.5, 0.5], "at": [-210, 66], "size": [276, 72], "scale": 1.36, "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 14 } ] },
    "content/Rewards/rewards0/Label": { "components": [ { "type": "CMTextUIHelper", "currentColorType": "WhiteText_Outline" } ] },
    "content/Rewards/rewards1/Label": { "components": [ { "type": "CMTextUIHelper", "currentColorType": "WhiteText_Outline" } ] },
    "rerollButton": { "anchor": "bottomRight", "at": [-440, 78] },
    "goButton": { "at": [-210, 84], "size": [352, 116], "fontSize": 46 },
    "collectButton": { "at": [-210, 84], "size": [352, 116], "fontSize": 46, "look": "UI/Sprites/UI/button_gold", "change": { "Base": { "children": [ { "use": "UI/Kit/Sheen", "name": "Sheen", "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold" } ] } ] } } },
    "completedCheckmark": { "at": [-210, 84] } } }
