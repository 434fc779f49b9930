{ "name": "Reward", "rect": { "size": [150, 64] },
  "children": [
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [28, 0], "size": [60, 60] },
    { "use": "UI/Kit/Label", "name": "Label", "anchor": "stretch", "margins": [66, 0, 0, 0], "fontSize": 38, "font": "Quicksand Heavy", "align": "MiddleLeft" } ] }
