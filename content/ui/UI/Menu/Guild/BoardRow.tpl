{ "name": "BoardRow", "rect": { "size": [880, 88] },
  "components": [ "SquadBoardRow" ],
  "children": [
    { "name": "podium", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#7A55C4", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Rays", "anchor": "top", "at": [0, -90], "size": [1300, 1300], "sprite": "UI/Sprites/UI/rays", "color": "#FFFFFF50" },
        { "use": "UI/Kit/Image", "name": "Glow", "anchor": "top", "at": [0, -90], "size": [700, 700], "sprite": "UI/Sprites/UI/glow_gold" },
        { "use": "UI/Kit/Image", "name": "LeftBeam", "anchor": "top", "pivot": [0.5, 1], "at": [-290, 60], "size": [420, 460], "keepsAspect": false, "sprite": "UI/Sprites/UI/beam", "color": "#FFF3C8B0" },
        { "use": "UI/Kit/Image", "name": "RightBeam", "anchor": "top", "pivot": [0.5, 1], "at": [290, 60], "size": [420, 460], "keepsAspect": false, "sprite": "UI/Sprites/UI/beam", "color": "#FFF3C8B0" },
        { "use": "UI/Kit/Image", "name": "MiddleBeam", "anchor": "top", "pivot": [0.5, 1], "at": [0, 60], "size": [520, 460], "keepsAspect": false, "sprite": "UI/Sprites/UI/beam", "color": "#FFF3C8" },
        { "use": "VFX/UI_Confetti", "name": "Confetti", "components": [ { "type": "ParticleSystem", "duration": 3, "rate": 7, "shapeSize": [900, 40, 0], "gravity": 120, "speed": { "min": 20, "max": 120 }, "bursts": [ { "min": 5, "max": 7 } ] } ] },
        { "name": "Stage", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "size": [0, 84] }, "components": [ { "type": "Image", "color": "#5C3AA4", "raycastTarget": false } ] },
        { "name": "Edge", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 84], "size": [0, 8] }, "components": [ { "type": "Image", "color": "#B79AF0", "raycastTarget": false } ] },
        { "use": "UI/Kit/Image", "name": "Below", "anchor": "bottom", "at": [0, 48], "size": [1000, 84], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#2A1658B0" },
        { "use": "UI/Kit/Image", "name": "Steps", "anchor": "bottom", "pivot": [0.5, 0], "size": [924, 440], "sprite": "UI/Sprites/Things/squadpodium" },
        { "use": "UI/Menu/Guild/PodiumPlace", "name": "second", "anchor": "bottom", "pivot": [0.5, 0], "at": [-285, 46], "size": [284, 398], "scale": 0.9 },
        { "use": "UI/Menu/Guild/PodiumPlace", "name": "third", "anchor": "bottom", "pivot": [0.5, 0], "at": [285, 46], "size": [284, 374], "scale": 0.9 },
        { "use": "UI/Menu/Guild/PodiumPlace", "name": "first", "anchor": "bottom", "pivot": [0.5, 0], "at": [0, 46], "size": [284, 436], "scale": 0.9, "change": { "Laurels": { "active": true } } } ] },
    { "use": "UI/Menu/Guild/RankingRow", "name": "other", "anchor": "stretch" } ] }
