{ "name": "Game", "rect": { "anchor": "stretch" },
  "components": [ { "type": "Canvas", "sortingOrder": 20 }, "MiniGameUIController" ],
  "children": [
    { "name": "Background", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "color": "#FFE9C4" } ] },
    { "use": "UI/Kit/Image", "name": "Rays", "size": [2600, 2600], "sprite": "UI/Sprites/UI/rays", "color": "#FFFFFF80" },
    { "name": "Play", "rect": { "anchor": "stretch", "margins": [40, 36, 364, 132] } },
    { "use": "UI/MiniGames/LevelClock", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [-162, -40], "size": [-480, 64] },
    { "use": "UI/MiniGames/Timer", "anchor": "right", "at": [-184, -8] },
    { "use": "UI/MiniGames/RoundOver" },
    { "use": "UI/MiniGames/HostTalk" },
    { "use": "UI/MiniGames/Sounds" } ],
  "exposes": { "content": "Play:children", "background": "Background:Image.color" } }
