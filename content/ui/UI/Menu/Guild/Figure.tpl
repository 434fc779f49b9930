{ "name": "Figure", "rect": { "size": [760, 148] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [84, 0], "size": [104, 104] },
    { "use": "UI/Kit/Label", "name": "Caption", "anchor": "stretch", "margins": [164, 88, 32, 16], "fontSize": 30, "style": "GreyText", "align": "MiddleLeft" },
    { "use": "UI/Kit/Label", "name": "Value", "anchor": "stretch", "margins": [164, 20, 32, 56], "fontSize": 46, "align": "MiddleLeft" } ],
  "exposes": { "icon": "Icon:Image.sprite", "caption": "Caption:text", "key": "Caption:key", "iconName": "Icon:name", "valueName": "Value:name" } }
