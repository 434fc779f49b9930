{ "use": "UI/Kit/Field", "name": "BlitzRow", "size": [880, 88],
  "children": [
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [72, 0], "size": [68, 68] },
    { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [140, 8, 212, 8], "fontSize": 34, "align": "MiddleLeft" },
    { "use": "UI/Kit/Label", "name": "Value", "anchor": "right", "at": [-112, 0], "size": [184, 64], "fontSize": 34, "style": "GreenText", "align": "MiddleRight" } ],
  "exposes": { "icon": "Icon:Image.sprite", "title": "Title:text", "key": "Title:key" } }
