{ "name": "levelClock", "rect": { "size": [900, 60] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false }, "LevelClockUIScript" ],
  "children": [
    { "use": "UI/Kit/Image", "name": "under", "anchor": "stretch", "margins": [6, 6, 6, 6], "keepsAspect": false, "sprite": "UI/Sprites/UI/bar_white" },
    { "name": "fill", "rect": { "anchor": "stretch", "margins": [6, 6, 6, 6] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "fill": "Horizontal", "raycastTarget": false } ],
      "children": [
        { "name": "fuse", "rect": { "size": [0, 0] }, "children": [
          { "use": "UI/Kit/Image", "name": "Glow", "size": [150, 150], "sprite": "UI/Sprites/UI/glow_gold" },
          { "use": "UI/Kit/Image", "name": "Spark", "size": [56, 56], "sprite": "UI/Sprites/Things/fire" } ] } ] },
    { "use": "UI/Kit/Label", "name": "seconds", "anchor": "stretch", "margins": [64, 2, 64, 2], "fontSize": 38, "style": "WhiteText_Outline" },
    { "use": "UI/Kit/Label", "name": "bonus", "active": false, "anchor": "right", "at": [-150, -84], "size": [240, 84], "fontSize": 60, "style": "WhiteText_Outline",
      "components": [ { "type": "Animator", "controller": "UI/MiniGames/Bonus" } ] },
    { "name": "hourglass", "rect": { "anchor": "left", "at": [8, 0], "size": [104, 104] },
      "components": [ { "type": "Animator", "controller": "UI/MiniGames/Clock" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "sprite": "UI/Sprites/Things/hourglass" } ] } ] }
