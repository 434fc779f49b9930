{ "name": "Photo", "rect": { "size": [944, 608] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "components": [ { "type": "Image", "overflows": true }, "HousePhoto" ] },
    { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "components": [ { "type": "Image", "keepsAspect": false } ] } ] }
