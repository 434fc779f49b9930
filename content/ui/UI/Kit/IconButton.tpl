{ "use": "UI/Kit/Button", "name": "IconButton",
  "change": {
    "Base": { "children": [ { "use": "UI/Kit/Image", "name": "Plate", "rect": { "anchor": "left", "at": [58, 4], "size": [68, 68] }, "sprite": "UI/Sprites/UI/disc", "color": "#FFF8EC",
      "children": [ { "use": "UI/Kit/Image", "name": "Icon", "anchor": "stretch", "margins": [10, 10, 10, 10] } ] } ] },
    "Base/Label": { "margins": [100, 18, 24, 10] } },
  "exposes": { "icon": "Base/Plate/Icon:Image.sprite" } }
