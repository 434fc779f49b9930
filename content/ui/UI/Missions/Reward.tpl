{ "name": "Reward", "rect": { "size": [200, 56] },
  "children": [
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [30, 0], "size": [54, 54] },
    { "use": "UI/Kit/Label", "name": "Label", "anchor": "stretch", "margins": [68, 4, 0, 4], "fontSize": 40, "font": "Quicksand Heavy", "align": "MiddleLeft" } ] }
