{ "name": "Podium", "rect": { "size": [496, 273] },
  "children": [
    { "use": "UI/Kit/Image", "name": "Shade", "anchor": "bottom", "at": [0, 8], "size": [640, 72], "sprite": "UI/Sprites/UI/glow", "color": "#2E211870", "components": [ { "type": "Image", "keepsAspect": false } ] },
    { "use": "UI/Kit/Image", "name": "Streamer0", "anchor": "bottom", "at": [-290, 92], "size": [76, 76], "sprite": "UI/Sprites/UI/streamer", "color": "#FF6F5E" },
    { "use": "UI/Kit/Image", "name": "Streamer1", "anchor": "bottom", "at": [292, 84], "size": [76, 76], "sprite": "UI/Sprites/UI/streamer", "color": "#9B6BD6" },
    { "use": "UI/Kit/Image", "name": "Steps", "anchor": "stretch", "sprite": "UI/Sprites/Things/podium" },
    { "use": "UI/Events/Place", "name": "Place0", "anchor": "bottom", "at": [-34, 56], "sprite": "UI/Sprites/Things/medal", "number": "1" },
    { "use": "UI/Events/Place", "name": "Place1", "anchor": "bottom", "at": [-192, 50], "sprite": "UI/Sprites/Things/medal_2", "number": "2" },
    { "use": "UI/Events/Place", "name": "Place2", "anchor": "bottom", "at": [124, 42], "sprite": "UI/Sprites/Things/medal_3", "number": "3" },
    { "use": "UI/Kit/Image", "name": "Gift0", "anchor": "bottom", "at": [38, 42], "size": [84, 84], "sprite": "UI/Sprites/Things/gift_1" },
    { "use": "UI/Kit/Image", "name": "Gift1", "anchor": "bottom", "at": [-120, 38], "size": [76, 76], "sprite": "UI/Sprites/Things/gift_2" },
    { "use": "UI/Kit/Image", "name": "Gift2", "anchor": "bottom", "at": [196, 38], "size": [76, 76], "sprite": "UI/Sprites/Things/gift_3" } ] }
