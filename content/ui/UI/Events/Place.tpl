{ "use": "UI/Kit/Image", "name": "Place", "size": [68, 68],
  "children": [ { "use": "UI/Kit/Label", "name": "Number", "anchor": "stretch", "margins": [8, 8, 8, 6], "fontSize": 34, "style": "DarkBrownText" } ],
  "exposes": { "number": "Number:text" } }
