{ "name": "Prize", "rect": { "size": [272, 400] },
  "children": [
    { "use": "UI/Kit/Image", "name": "Shade", "anchor": "bottom", "at": [0, 112], "size": [260, 44], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#4A372890" },
    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "bottom", "pivot": [0.5, 0], "at": [0, 104], "size": [264, 264] },
    { "name": "Plate", "rect": { "anchor": "bottom", "at": [0, 52], "size": [252, 100] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ] },
    { "use": "UI/Kit/Label", "name": "Label", "anchor": "bottom", "at": [0, 54], "size": [220, 84], "fontSize": 76, "style": "DarkBrownText" } ] }
