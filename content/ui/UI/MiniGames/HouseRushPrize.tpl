{ "name": "Prize", "rect": { "size": [222, 252] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
  "children": [
    { "name": "rewardWon", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold", "raycastTarget": false } ] },
    { "use": "UI/Kit/Label", "name": "Label", "anchor": "top", "at": [0, -34], "size": [202, 48], "fontSize": 34 },
    { "use": "UI/MiniGames/HouseRushLine", "name": "First", "anchor": "top", "at": [0, -76] },
    { "use": "UI/MiniGames/HouseRushLine", "name": "Second", "active": false, "anchor": "top", "at": [0, -110] },
    { "use": "UI/Kit/Image", "name": "Drop", "anchor": "bottom", "at": [-54, 62], "size": [104, 104], "sprite": "UI/Sprites/Things/drop" },
    { "use": "UI/Kit/Label", "name": "rewardText", "anchor": "bottom", "at": [50, 62], "size": [108, 72], "fontSize": 52 } ],
  "exposes": { "label": "Label:text", "key": "Label:key" } }
