{ "name": "Prize", "rect": { "size": [410, 124] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false } ],
  "children": [
    { "name": "rewardWon", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold", "raycastTarget": false } ] },
    { "use": "UI/Kit/Image", "name": "light", "active": false, "anchor": "stretch", "margins": [-10, -10, -10, -6], "keepsAspect": false, "sprite": "UI/Sprites/UI/frame_gold" },
    { "use": "UI/Kit/Label", "name": "Label", "anchor": "topLeft", "at": [112, -33], "size": [172, 44], "fontSize": 36 },
    { "use": "UI/MiniGames/HouseRushLine", "name": "First", "anchor": "topLeft", "at": [112, -67] },
    { "use": "UI/MiniGames/HouseRushLine", "name": "Second", "active": false, "anchor": "topLeft", "at": [112, -94] },
    { "use": "UI/Kit/Image", "name": "Drop", "anchor": "right", "at": [-164, 5], "size": [96, 96], "sprite": "UI/Sprites/Things/drop" },
    { "use": "UI/Kit/Label", "name": "rewardText", "anchor": "right", "at": [-68, 3], "size": [104, 76], "fontSize": 50 } ],
  "exposes": { "label": "Label:text", "key": "Label:key" } }
