{ "name": "Winner", "rect": { "pivot": [0.5, 0], "size": [312, 442] }, "components": [ "EventWinner" ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Shadow", "anchor": "bottom", "at": [9, 14], "size": [176, 40], "sprite": "UI/Sprites/UI/glow", "color": "#4A2A2090", "keepsAspect": false },
    { "use": "UI/Kit/Image", "name": "figure", "anchor": "stretch" },
    { "use": "UI/Kit/Image", "name": "cup", "anchor": "stretch" } ] }
