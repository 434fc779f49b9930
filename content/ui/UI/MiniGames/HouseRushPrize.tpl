{ "name": "Prize", "rect": { "size": [288, 272] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
  "children": [
    { "name": "rewardWon", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold", "raycastTarget": false } ] },
    { "use": "UI/Kit/Label", "name": "Label", "anchor": "top", "at": [0, -36], "size": [256, 48], "fontSize": 36 },
    { "use": "UI/MiniGames/HouseRushLine", "name": "First", "anchor": "top", "at": [0, -82] },
    { "use": "UI/MiniGames/HouseRushLine", "name": "Second", "active": false, "anchor": "top", "at": [0, -118] },
    { "use": "UI/Kit/Image", "name": "Drop", "anchor": "bottom", "at": [-70, 72], "size": [124, 124], "sprite": "UI/Sprites/Things/drop" },
    { "use": "UI/Kit/Label", "name": "rewardText", "anchor": "bottom", "at": [62, 70], "size": [140, 84], "fontSize": 60 } ],
  "exposes": { "label": "Label:text", "key": "Label:key" } }
