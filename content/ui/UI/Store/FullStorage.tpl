{ "name": "FullStorage", "rect": { "size": [300, 800] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "color": "#DDF3FC", "raycastTarget": false } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Bucket", "at": [0, 60], "size": [256, 256], "sprite": "UI/Sprites/Things/drops_bucket" },
    { "use": "UI/Kit/Image", "name": "Check", "at": [0, -120], "size": [96, 96], "sprite": "UI/Sprites/Things/done" },
    { "use": "UI/Kit/Label", "name": "Filled", "at": [0, -206], "size": [260, 56], "fontSize": 40, "text": "Filled", "key": "filled" } ] }
