{ "name": "Window", "rect": { "size": [600, 300] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "View", "anchor": "stretch", "components": [ { "type": "Image", "keepsAspect": false }, "LargePicture" ] },
    { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "components": [ { "type": "Image", "keepsAspect": false } ] } ],
  "exposes": { "picture": "View:LargePicture.picture" } }
