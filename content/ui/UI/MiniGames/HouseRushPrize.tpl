{ "name": "Prize", "rect": { "size": [408, 104] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
  "children": [
    { "name": "rewardWon", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold", "raycastTarget": false } ] },
    { "use": "UI/Kit/Label", "name": "Label", "anchor": "stretch", "margins": [24, 8, 220, 8], "fontSize": 34 },
    { "use": "UI/Kit/Image", "name": "Drop", "anchor": "right", "at": [-180, 4], "size": [112, 112], "sprite": "UI/Sprites/Things/drop" },
    { "use": "UI/Kit/Label", "name": "rewardText", "anchor": "right", "at": [-76, 0], "size": [124, 72], "fontSize": 44 } ],
  "exposes": { "label": "Label:text", "key": "Label:key" } }
