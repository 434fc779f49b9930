{ "name": "levelClock", "rect": { "size": [900, 60] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "borderScale": 1.7, "raycastTarget": false }, "LevelClockUIScript", { "type": "BehindVeil", "leavesForPanels": false } ],
  "children": [
    { "name": "under", "rect": { "anchor": "stretch", "margins": [4, 3, 4, 5] }, "components": [ { "type": "Image", "raycastTarget": false } ] },
    { "name": "fill", "rect": { "anchor": "stretch", "margins": [4, 3, 4, 5] }, "components": [ { "type": "Image", "raycastTarget": false } ],
      "children": [
        { "name": "Fuse", "rect": { "anchor": "right", "at": [-28, 4], "size": [0, 0] }, "children": [
          { "use": "UI/Kit/Image", "name": "Glow", "size": [150, 150], "sprite": "UI/Sprites/UI/glow_gold" },
          { "use": "UI/Kit/Image", "name": "Spark", "size": [56, 56], "sprite": "UI/Sprites/Things/fire" } ] } ] },
    { "use": "UI/Kit/Label", "name": "seconds", "anchor": "stretch", "margins": [64, 2, 64, 2], "fontSize": 38, "style": "WhiteText_Outline" },
    { "use": "UI/Kit/Label", "name": "bonus", "active": false, "anchor": "right", "at": [-150, -84], "size": [240, 84], "fontSize": 60, "style": "WhiteText_Outline",
      "components": [ { "type": "Animator", "controller": "UI/MiniGames/Bonus" } ] },
    { "name": "hourglass", "rect": { "anchor": "left", "at": [8, 0], "size": [104, 104] },
      "components": [ { "type": "Animator", "controller": "UI/MiniGames/Clock" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Base", "anchor": "stretch", "sprite": "UI/Sprites/UI/round_cream" },
        { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "margins": [14, 14, 14, 14], "sprite": "UI/Sprites/Things/hourglass" } ] } ] }
