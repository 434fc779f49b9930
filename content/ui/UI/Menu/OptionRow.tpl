{ "name": "OptionRow", "rect": { "size": [556, 92] },
  "components": [ { "type": "LayoutElement", "preferredHeight": 92 }, { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [54, 0], "size": [60, 60] },
    { "use": "UI/Kit/Label", "name": "Label", "anchor": "stretch", "margins": [104, 4, 176, 4], "fontSize": 36, "align": "MiddleLeft" } ],
  "exposes": { "icon": "Icon:Image.sprite", "text": "Label:text", "key": "Label:key" } }
