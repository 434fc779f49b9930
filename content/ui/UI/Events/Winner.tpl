{ "name": "Winner", "rect": { "pivot": [0.5, 0], "size": [270, 382] }, "components": [ "EventWinner" ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Shadow", "anchor": "bottom", "at": [0, 12], "size": [150, 34], "sprite": "UI/Sprites/UI/glow", "color": "#4A2A2090", "keepsAspect": false },
    { "use": "UI/Kit/Image", "name": "figure", "anchor": "stretch" },
    { "use": "UI/Kit/Image", "name": "cup", "anchor": "stretch" } ] }
