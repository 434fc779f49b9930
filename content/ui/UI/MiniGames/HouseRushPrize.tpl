{ "name": "Prize", "rect": { "size": [292, 196] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
  "children": [
    { "name": "rewardWon", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold", "raycastTarget": false } ] },
    { "use": "UI/Kit/Label", "name": "Label", "anchor": "top", "at": [0, -30], "size": [272, 44], "fontSize": 34 },
    { "use": "UI/MiniGames/HouseRushLine", "name": "First", "anchor": "top", "at": [0, -64] },
    { "use": "UI/MiniGames/HouseRushLine", "name": "Second", "active": false, "anchor": "top", "at": [0, -91] },
    { "use": "UI/Kit/Image", "name": "Drop", "anchor": "bottom", "at": [-60, 43], "size": [80, 80], "sprite": "UI/Sprites/Things/drop" },
    { "use": "UI/Kit/Label", "name": "rewardText", "anchor": "bottom", "at": [52, 43], "size": [130, 72], "fontSize": 54 } ],
  "exposes": { "label": "Label:text", "key": "Label:key" } }
