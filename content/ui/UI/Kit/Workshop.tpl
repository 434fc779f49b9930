{ "name": "Workshop", "rect": { "anchor": "stretch" },
  "children": [
    { "name": "Wall", "rect": { "size": [5000, 5000] }, "components": [ { "type": "Image", "color": "#2B6059", "raycastTarget": false } ] },
    { "name": "Boards", "rect": { "size": [3000, 5000] }, "components": [ { "type": "HorizontalLayout", "spacing": 214, "alignment": "Center" } ],
      "children": [
        { "use": "UI/Kit/Workshop/Joint" }, { "use": "UI/Kit/Workshop/Joint" }, { "use": "UI/Kit/Workshop/Joint" }, { "use": "UI/Kit/Workshop/Joint" },
        { "use": "UI/Kit/Workshop/Joint" }, { "use": "UI/Kit/Workshop/Joint" }, { "use": "UI/Kit/Workshop/Joint" }, { "use": "UI/Kit/Workshop/Joint" },
        { "use": "UI/Kit/Workshop/Joint" }, { "use": "UI/Kit/Workshop/Joint" }, { "use": "UI/Kit/Workshop/Joint" }, { "use": "UI/Kit/Workshop/Joint" } ] },
    { "use": "UI/Kit/Image", "name": "Bench", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, -70], "size": [1200, 410], "keepsAspect": false, "sprite": "UI/Sprites/Things/workbench", "color": "#B48A6C" },
    { "use": "UI/Kit/Image", "name": "Glow", "at": [0, 20], "size": [2000, 1400], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#FFC87850" },
    { "use": "UI/Kit/Image", "name": "Beam", "anchor": "top", "pivot": [0.5, 1], "at": [0, 20], "size": [1300, 1000], "keepsAspect": false, "sprite": "UI/Sprites/UI/beam", "color": "#FFE9B470" },
    { "use": "UI/Kit/Image", "name": "Pool", "anchor": "bottom", "at": [0, 210], "size": [1300, 300], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#FFE2A490" },
    { "use": "UI/Kit/Workshop/Shelf", "name": "Left", "at": [-680, 90], "first": "UI/Sprites/Things/toolbox", "second": "UI/Sprites/Things/books", "change": { "First": { "at": [-100, 72] }, "Second": { "at": [110, 63] } } },
    { "use": "UI/Kit/Workshop/Shelf", "name": "Right", "at": [680, 90], "first": "UI/Sprites/Things/pottedplant", "second": "UI/Sprites/Things/lamp" },
    { "use": "UI/Kit/Image", "name": "Dusk", "anchor": "stretch", "margins": [-20, -20, -20, -20], "keepsAspect": false, "sprite": "UI/Sprites/UI/vignette" },
    { "use": "VFX/UI_Dust", "name": "Dust" } ] }
