{ "name": "Prize", "rect": { "size": [372, 150] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false } ],
  "children": [
    { "name": "rewardWon", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold", "raycastTarget": false } ] },
    { "use": "UI/Kit/Label", "name": "Label", "anchor": "topLeft", "at": [104, -42], "size": [190, 48], "fontSize": 38 },
    { "use": "UI/MiniGames/HouseRushLine", "name": "First", "anchor": "topLeft", "at": [104, -82] },
    { "use": "UI/MiniGames/HouseRushLine", "name": "Second", "active": false, "anchor": "topLeft", "at": [104, -112] },
    { "use": "UI/Kit/Image", "name": "Drop", "anchor": "right", "at": [-156, 4], "size": [100, 100], "sprite": "UI/Sprites/Things/drop" },
    { "use": "UI/Kit/Label", "name": "rewardText", "anchor": "right", "at": [-66, 2], "size": [92, 76], "fontSize": 46 } ],
  "exposes": { "label": "Label:text", "key": "Label:key" } }
