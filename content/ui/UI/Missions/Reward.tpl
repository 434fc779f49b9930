{ "name": "Reward", "rect": { "size": [200, 60] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "color": "#FFEBB5", "raycastTarget": false } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [36, 0], "size": [72, 72] },
    { "use": "UI/Kit/Label", "name": "Label", "anchor": "stretch", "margins": [80, 2, 14, 2], "fontSize": 46, "font": "Quicksand Heavy", "align": "MiddleLeft" } ] }
