{ "use": "UI/Kit/Card", "name": "Benefit", "size": [468, 144],
  "change": { "Base": { "components": [ { "type": "Image", "color": "#FFFFFF00" } ] } },
  "content": [
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [64, 0], "size": [120, 120] },
    { "use": "UI/Kit/Label", "name": "Label", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [64, 8], "size": [-144, 76], "fontSize": 30, "align": "UpperLeft", "style": "GreyText" } ],
  "exposes": { "icon": "Base/Icon:Image.sprite", "label": "Base/Label:text", "key": "Base/Label:key", "content": "Base:children" } }
