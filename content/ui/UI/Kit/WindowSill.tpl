{ "name": "WindowSill", "rect": { "anchor": "stretch" },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "View", "anchor": "stretch", "sprite": "UI/Sprites/Scenes/sill", "components": [ { "type": "Image", "overflows": true } ] },
    { "name": "On", "rect": { "anchor": "stretch" } },
    { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "keepsAspect": false } ],
  "exposes": { "content": "On:children" } }
