{ "name": "Workshop", "rect": { "anchor": "stretch" },
  "children": [
    { "name": "Wall", "rect": { "size": [5000, 5000] }, "components": [ { "type": "Image", "color": "#2B6059", "raycastTarget": false } ] },
    { "use": "UI/Kit/Image", "name": "Room", "anchor": "stretch", "margins": [-60, -60, -60, -60], "sprite": "UI/Sprites/Scenes/workshop", "components": [ { "type": "Image", "overflows": true } ] },
    { "use": "UI/Kit/Image", "name": "Glow", "at": [0, 20], "size": [2000, 1400], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#FFC87850" },
    { "use": "UI/Kit/Image", "name": "Beam", "anchor": "top", "pivot": [0.5, 1], "at": [0, 20], "size": [1300, 1000], "keepsAspect": false, "sprite": "UI/Sprites/UI/beam", "color": "#FFE9B470" },
    { "use": "UI/Kit/Image", "name": "Pool", "anchor": "bottom", "at": [0, 210], "size": [1300, 300], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#FFE2A490" },
    { "use": "UI/Kit/Image", "name": "Dusk", "anchor": "stretch", "margins": [-20, -20, -20, -20], "keepsAspect": false, "sprite": "UI/Sprites/UI/vignette" },
    { "use": "VFX/UI_Dust", "name": "Dust" } ] }
