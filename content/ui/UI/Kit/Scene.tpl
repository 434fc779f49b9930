{ "name": "Scene", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -88], "size": [-20, 290] },
  "components": [ { "type": "Image", "color": "#D3ECF7", "raycastTarget": false }, "Mask" ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Rays", "at": [0, -10], "size": [1100, 1100], "sprite": "UI/Sprites/UI/rays", "color": "#FFFFFF80" },
    { "name": "HillBehind", "rect": { "anchor": "bottom", "at": [-330, -54], "size": [900, 260] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#C6E19F", "raycastTarget": false } ] },
    { "name": "Hill", "rect": { "anchor": "bottom", "at": [120, -90], "size": [1500, 280] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#B4D684", "raycastTarget": false } ] },
    { "name": "Shadow", "rect": { "anchor": "bottom", "at": [0, 24], "size": [210, 30] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#4A372826", "raycastTarget": false } ] } ] }
