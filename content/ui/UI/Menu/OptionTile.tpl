{ "name": "OptionTile", "rect": { "size": [288, 376] },
  "components": [ { "type": "LayoutElement", "preferredWidth": 200 }, { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Light", "anchor": "top", "at": [0, -112], "size": [300, 220], "sprite": "UI/Sprites/UI/glow", "color": "#FFFFFFA0", "keepsAspect": false },
    { "use": "UI/Kit/Image", "name": "Shade", "anchor": "top", "at": [0, -184], "size": [190, 36], "sprite": "UI/Sprites/UI/glow", "color": "#4A37287A", "keepsAspect": false },
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "top", "at": [0, -108], "size": [168, 168] },
    { "use": "UI/Kit/Label", "name": "Label", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -204], "size": [-24, 52], "fontSize": 36, "font": "Quicksand Heavy" } ],
  "exposes": { "tile": "Image.color", "icon": "Icon:Image.sprite", "text": "Label:text", "key": "Label:key" } }
