{ "use": "UI/Kit/ButtonPlain", "name": "ChatSelector", "rect": { "anchor": "topLeft", "pivot": [0, 1], "size": [172, 186] },
  "change": {
    "Base": { "children": [ { "use": "UI/Kit/Image", "name": "Icon", "at": [0, 22], "size": [122, 122] } ] },
    "Base/Label": { "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 14], "size": [-20, 42] }, "fontSize": 30 } },
  "children": [
    { "name": "Frame", "active": false, "rect": { "anchor": "stretch", "margins": [-4, -4, -4, -4] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/frame_teal", "raycastTarget": false } ] },
    { "use": "UI/Kit/Badge", "name": "Badge" } ],
  "exposes": { "icon": "Base/Icon:Image.sprite", "frame": "Frame:name", "badge": "Badge:name" } }
