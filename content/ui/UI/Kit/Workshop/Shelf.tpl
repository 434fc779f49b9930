{ "name": "Shelf", "rect": { "size": [460, 24] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "color": "#9A6A45", "raycastTarget": false } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "First", "anchor": "top", "at": [-100, 84], "size": [190, 190], "color": "#B89A84" },
    { "use": "UI/Kit/Image", "name": "Second", "anchor": "top", "at": [110, 74], "size": [170, 170], "color": "#B89A84" } ],
  "exposes": { "first": "First:Image.sprite", "second": "Second:Image.sprite" } }
