{ "name": "Buyer", "rect": { "size": [216, 188] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
  "children": [
    { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "at": [0, -24], "size": [0, 32], "margins": [10, 0, 10, 0], "fontSize": 28, "style": "GreyText" },
    { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "margins": [48, 46, 48, 44] },
    { "use": "UI/Kit/Label", "name": "Word", "anchor": "stretchBottom", "at": [0, 28], "size": [0, 40], "margins": [10, 0, 10, 0], "fontSize": 30 } ],
  "exposes": { "title": "Title:text", "titleKey": "Title:key" } }
