{ "name": "Reward", "rect": { "size": [200, 60] },
  "children": [
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [36, 0], "size": [72, 72] },
    { "use": "UI/Kit/Label", "name": "Label", "anchor": "stretch", "margins": [80, 2, 0, 2], "fontSize": 46, "font": "Quicksand Heavy", "align": "MiddleLeft" } ] }
