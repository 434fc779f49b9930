{ "name": "Reward", "rect": { "size": [134, 64] },
  "children": [
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [32, 0], "size": [64, 64] },
    { "use": "UI/Kit/Label", "name": "Label", "anchor": "stretch", "margins": [66, 0, 0, 0], "fontSize": 40, "font": "Quicksand Heavy", "align": "MiddleLeft" } ] }
