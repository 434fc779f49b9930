{ "name": "Podium", "rect": { "size": [496, 273] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/podium", "keepsAspect": true, "raycastTarget": false } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Gift0", "anchor": "bottom", "at": [0, 46], "size": [100, 100], "sprite": "UI/Sprites/Things/gift_1" },
    { "use": "UI/Kit/Image", "name": "Gift1", "anchor": "bottom", "at": [-158, 40], "size": [84, 84], "sprite": "UI/Sprites/Things/gift_2" },
    { "use": "UI/Kit/Image", "name": "Gift2", "anchor": "bottom", "at": [158, 40], "size": [84, 84], "sprite": "UI/Sprites/Things/gift_3" } ] }
