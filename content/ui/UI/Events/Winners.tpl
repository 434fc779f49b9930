{ "name": "Winners", "rect": { "size": [840, 390] },
  "components": [ "EventWinners" ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Shade", "anchor": "bottom", "at": [0, 20], "size": [960, 90], "sprite": "UI/Sprites/UI/glow", "color": "#2E211870", "keepsAspect": false },
    { "use": "UI/Kit/Image", "name": "Stage", "anchor": "stretch", "sprite": "UI/Sprites/Scenes/winners" },
    { "use": "UI/Events/Place", "name": "Place0", "anchor": "bottom", "at": [0, 184], "size": [108, 108], "sprite": "UI/Sprites/Things/medal", "number": "1" },
    { "use": "UI/Events/Place", "name": "Place1", "anchor": "bottom", "at": [-249, 166], "size": [88, 88], "sprite": "UI/Sprites/Things/medal_2", "number": "2" },
    { "use": "UI/Events/Place", "name": "Place2", "anchor": "bottom", "at": [249, 147], "size": [80, 80], "sprite": "UI/Sprites/Things/medal_3", "number": "3" },
    { "use": "UI/Events/Winner", "name": "winners1", "anchor": "bottom", "at": [-258, 252] },
    { "use": "UI/Events/Winner", "name": "winners2", "anchor": "bottom", "at": [240, 210] },
    { "use": "UI/Events/Winner", "name": "winners0", "anchor": "bottom", "at": [-9, 306] } ] }
