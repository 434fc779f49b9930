{ "name": "Winners", "rect": { "size": [840, 390] },
  "components": [ "EventWinners" ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Shade", "anchor": "bottom", "at": [0, 20], "size": [960, 90], "sprite": "UI/Sprites/UI/glow", "color": "#2E211870", "keepsAspect": false },
    { "use": "UI/Kit/Image", "name": "Stage", "anchor": "stretch", "sprite": "UI/Sprites/Scenes/winners" },
    { "use": "UI/Events/Place", "name": "Place0", "anchor": "bottom", "at": [0, 164], "size": [104, 104], "sprite": "UI/Sprites/Things/medal", "number": "1" },
    { "use": "UI/Events/Place", "name": "Place1", "anchor": "bottom", "at": [-249, 133], "size": [92, 92], "sprite": "UI/Sprites/Things/medal_2", "number": "2" },
    { "use": "UI/Events/Place", "name": "Place2", "anchor": "bottom", "at": [249, 112], "size": [92, 92], "sprite": "UI/Sprites/Things/medal_3", "number": "3" },
    { "use": "UI/Events/Winner", "name": "winners1", "anchor": "bottom", "at": [-249, 236] },
    { "use": "UI/Events/Winner", "name": "winners2", "anchor": "bottom", "at": [249, 190] },
    { "use": "UI/Events/Winner", "name": "winners0", "anchor": "bottom", "at": [0, 300] } ] }
