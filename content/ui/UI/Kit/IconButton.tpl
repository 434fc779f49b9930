{ "use": "UI/Kit/Button", "name": "IconButton",
  "change": {
    "Base": { "children": [ { "use": "UI/Kit/Image", "name": "Icon", "rect": { "anchor": "left", "at": [62, 4], "size": [64, 64] } } ] },
    "Base/Label": { "margins": [100, 18, 24, 10] } },
  "exposes": { "icon": "Base/Icon:Image.sprite" } }
