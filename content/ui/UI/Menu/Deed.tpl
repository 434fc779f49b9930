{ "name": "Deed", "rect": { "size": [148, 104] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [46, 0], "size": [72, 72] },
    { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [84, 8, 12, 8], "fontSize": 38 } ],
  "exposes": { "icon": "Icon:Image.sprite", "textName": "Text:name" } }
