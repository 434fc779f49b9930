{ "name": "Sunburst", "rect": { "anchor": "stretch" },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#8ED4F4", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
  "children": [
    { "name": "Light", "rect": { "anchor": "left", "at": [248, 0], "size": [8, 8] },
      "children": [
        { "use": "UI/Kit/Image", "name": "Rays", "size": [2200, 2200], "sprite": "UI/Sprites/UI/rays", "color": "#FFFFFF70" },
        { "use": "UI/Kit/Image", "name": "Glow", "size": [760, 760], "sprite": "UI/Sprites/UI/glow", "color": "#FFFFFFC0" } ] },
    { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "components": [ { "type": "Image", "keepsAspect": false } ] } ],
  "exposes": { "color": "Image.color", "light": "Light:rect.at" } }
