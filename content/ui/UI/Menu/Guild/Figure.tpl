{ "name": "Figure", "rect": { "size": [760, 148] },
  "children": [
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [76, 0], "size": [128, 128] },
    { "use": "UI/Kit/Label", "name": "Caption", "anchor": "stretch", "margins": [176, 92, 32, 16], "fontSize": 30, "style": "GreyText", "align": "MiddleLeft" },
    { "use": "UI/Kit/Label", "name": "Value", "anchor": "stretch", "margins": [176, 20, 32, 56], "fontSize": 52, "align": "MiddleLeft" } ],
  "exposes": { "icon": "Icon:Image.sprite", "caption": "Caption:text", "key": "Caption:key", "iconName": "Icon:name", "valueName": "Value:name" } }
