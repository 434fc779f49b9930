{ "use": "UI/Kit/Field", "name": "ClaimStep", "size": [600, 200],
  "children": [
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "pivot": [0, 0.5], "at": [16, 0], "size": [200, 168] },
    { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [236, 16, 20, 16], "fontSize": 32, "align": "MiddleLeft" } ] }
