{ "name": "Tree", "rect": { "pivot": [0.5, 0], "size": [220, 220] },
  "children": [
    { "name": "Shade", "rect": { "anchor": [0.22, 0.01, 0.82, 0.1], "size": [0, 0] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#5E8F3C70", "raycastTarget": false } ] },
    { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "sprite": "UI/Sprites/Things/tree" } ],
  "exposes": { "icon": "Picture:Image.sprite", "shade": "Shade:rect.anchor" } }
