{ "name": "Prize", "rect": { "size": [372, 126] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false } ],
  "children": [
    { "name": "rewardWon", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold", "raycastTarget": false } ] },
    { "use": "UI/Kit/Label", "name": "Label", "anchor": "topLeft", "at": [98, -32], "size": [180, 44], "fontSize": 34 },
    { "use": "UI/MiniGames/HouseRushLine", "name": "First", "anchor": "topLeft", "at": [98, -68] },
    { "use": "UI/MiniGames/HouseRushLine", "name": "Second", "active": false, "anchor": "topLeft", "at": [98, -96] },
    { "use": "UI/Kit/Image", "name": "Drop", "anchor": "right", "at": [-152, 2], "size": [84, 84], "sprite": "UI/Sprites/Things/drop" },
    { "use": "UI/Kit/Label", "name": "rewardText", "anchor": "right", "at": [-64, 2], "size": [90, 72], "fontSize": 44 } ],
  "exposes": { "label": "Label:text", "key": "Label:key" } }
