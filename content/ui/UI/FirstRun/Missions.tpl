{ "use": "UI/FirstRun/Menu", "name": "Missions", "panelSize": [1240, 440], "title": "ACHIEVEMENTS", "key": "firstHouse_achievements",
  "content": [
    { "name": "Row", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -24], "size": [0, 200] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Trophy", "anchor": "left", "at": [112, 0], "size": [160, 160], "sprite": "UI/Sprites/Things/trophy" },
        { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [216, 24, 520, 24], "align": "MiddleLeft", "fontSize": 38, "key": "firstHouse_sold", "text": "You sold your first house!" },
        { "use": "UI/Kit/Image", "name": "Heart", "anchor": "right", "at": [-448, 0], "size": [88, 88], "sprite": "UI/Sprites/Things/heart" },
        { "use": "UI/Kit/Label", "name": "Amount", "anchor": "right", "at": [-344, 0], "size": [112, 72], "align": "MiddleLeft", "fontSize": 48, "text": "250" } ] },
    { "use": "UI/Kit/ButtonGold", "name": "claimButton", "anchor": "topRight", "at": [-148, -124], "size": [248, 108], "key": "collect", "label": "COLLECT" } ] }
