{ "use": "UI/Kit/Card", "name": "Benefit", "size": [416, 400], "look": "UI/Sprites/UI/inset_white",
  "content": [
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "top", "at": [0, -112], "size": [168, 168] },
    { "use": "UI/Kit/Label", "name": "Label", "anchor": "bottom", "at": [0, 64], "size": [368, 88], "fontSize": 34 } ],
  "exposes": { "icon": "Base/Icon:Image.sprite", "label": "Base/Label:text", "key": "Base/Label:key", "content": "Base:children" } }
