{ "use": "UI/MiniGames/Frame", "name": "JigsawPuzzle", "background": "#FFFFFF",
  "place": "UI/Sprites/UI/minigames/parlour", "things": [
    { "use": "UI/MiniGames/FootShade", "anchor": "bottomRight", "at": [-329, 34], "size": [520, 50] },
    { "use": "UI/MiniGames/FootShade", "anchor": "bottomLeft", "at": [178, 44], "size": [330, 64] },
    { "use": "UI/Kit/Image", "name": "Teddy", "anchor": "bottomLeft", "at": [176, 196], "size": [336, 336], "sprite": "UI/Sprites/Things/teddy" } ],
  "change": { "Rays": { "active": false }, "Play": { "rect": { "margins": [52, 36, 352, 132] } } },
  "components": [ { "type": "JigsawPuzzleController", "gapShape": [ "Play/Area/frame/gap/Hollow", "Play/Area/frame/gap/Bottom" ], "sprites": [ "puzzle_0", "puzzle_1", "puzzle_2", "puzzle_3", "puzzle_4", "puzzle_5" ] } ],
  "content": [
    { "name": "Area", "rect": { "anchor": "stretch", "margins": [0, 0, 0, 0] }, "children": [
      { "name": "frame", "active": false, "rect": { "size": [900, 720] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/minigames/board" } ],
        "children": [
          { "use": "UI/Kit/Image", "name": "FootShade", "anchor": "stretchBottom", "at": [0, -10], "size": [70, 46], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#3A2010C0" },
          { "name": "Ground", "rect": { "anchor": "stretch", "margins": [26, 26, 26, 26] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "color": "#D9A468", "raycastTarget": false } ] },
          { "name": "gap", "rect": { "size": [300, 300] }, "children": [
            { "name": "Hollow", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "color": "#A8703C", "raycastTarget": false }, "PieceShape" ] },
            { "name": "Bottom", "rect": { "anchor": "stretch", "margins": [8, 0, 0, 14] }, "components": [ { "type": "Image", "color": "#E8BC82", "raycastTarget": false }, "PieceShape" ] },
            { "use": "UI/Kit/Image", "name": "Light", "anchor": "stretch", "sprite": "UI/Sprites/UI/glow", "color": "#FFE9BC90" } ] },
          { "name": "piece", "rect": { "size": [300, 300] }, "components": [ { "type": "JigsawPuzzlePieceController", "shape": [ "Shade", "Wood", "picture", "picture/edge" ] } ],
            "children": [
              { "name": "Shade", "rect": { "anchor": "stretch", "margins": [0, 0, 0, 0] }, "components": [ { "type": "Image", "color": "#4A260C80", "raycastTarget": false }, "PieceShape" ] },
              { "name": "Wood", "rect": { "anchor": "stretch", "margins": [0, 0, 0, 0] }, "components": [ { "type": "Image", "color": "#D89A58", "raycastTarget": false }, "PieceShape" ] },
              { "name": "picture", "rect": { "anchor": "stretch" }, "components": [ "RawImage", "PieceShape" ], "children": [
                { "name": "edge", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "raycastTarget": false }, { "type": "PieceShape", "rim": 3 } ] } ] } ] },
          { "name": "alive", "active": false, "rect": { "anchor": "stretch", "margins": [32, 32, 32, 32] }, "components": [ "Mask" ],
            "children": [ { "name": "life", "rect": { "size": [1344, 896] }, "children": [
              { "name": "Window", "rect": { "at": [166, -180], "size": [1, 1] }, "components": [ "UIParticleSystem",
                { "type": "ParticleSystem", "duration": 1, "bursts": [ { "min": 1, "max": 1 } ], "shape": "Point", "life": { "min": 60, "max": 60 }, "speed": { "min": 0, "max": 0 }, "size": { "min": 440, "max": 440 },
                  "startColors": [ "#FFEFA860" ], "sizeOverLife": [[0, 0], [0.005, 1.3, "Out"], [0.01, 1, "InOut"], [1, 1]], "sprite": "UI/Sprites/UI/glow" } ] },
              { "name": "Chimney", "rect": { "at": [185, 345], "size": [1, 1] }, "components": [ "UIParticleSystem",
                { "type": "ParticleSystem", "duration": 1, "loops": true, "rate": 8, "shape": "Cone", "angle": 12, "shapeSize": [20, 4, 0], "life": { "min": 1.6, "max": 2.2 }, "speed": { "min": 80, "max": 120 }, "size": { "min": 90, "max": 130 },
                  "colors": [ "#F4F2FFF0", "#F4F2FF00" ], "sizeOverLife": [[0, 0.3], [1, 1.2, "Out"]], "sprite": "UI/Sprites/UI/glow" } ] },
              { "name": "puzzle_0", "active": false, "rect": { "size": [1, 1] }, "components": [ "UIParticleSystem",
                { "type": "ParticleSystem", "duration": 1, "loops": true, "shape": "Box", "shapeSize": [1344, 896, 0], "sizeOverLife": [[0, 0], [0.12, 1, "Out"], [0.85, 1], [1, 0]], "bursts": [ { "min": 26, "max": 30 } ], "rate": 12, "life": { "min": 2, "max": 3.5 }, "speed": { "min": 10, "max": 50 }, "gravity": -12, "size": { "min": 18, "max": 44 }, "startColors": [ "#FFF3B8", "#FFE07A" ], "sprite": "UI/Sprites/UI/glow" } ] },
              { "name": "puzzle_1", "active": false, "rect": { "size": [1, 1] }, "components": [ "UIParticleSystem",
                { "type": "ParticleSystem", "duration": 1, "loops": true, "shape": "Box", "shapeSize": [1344, 896, 0], "sizeOverLife": [[0, 0], [0.12, 1, "Out"], [0.85, 1], [1, 0]], "bursts": [ { "min": 34, "max": 40 } ], "rate": 16, "life": { "min": 2.4, "max": 4 }, "speed": { "min": 20, "max": 60 }, "gravity": 45, "size": { "min": 14, "max": 26 }, "rotation": { "min": 0, "max": 360 }, "spin": { "min": -120, "max": 120 }, "tumble": { "min": 60, "max": 200 }, "startColors": [ "#FFB7CC", "#FF9DBB", "#FFFFFF" ], "sprite": "UI/Sprites/UI/plain_small" } ] },
              { "name": "puzzle_2", "active": false, "rect": { "size": [1, 1] }, "components": [ "UIParticleSystem",
                { "type": "ParticleSystem", "duration": 1, "loops": true, "shape": "Box", "shapeSize": [1344, 896, 0], "sizeOverLife": [[0, 0], [0.12, 1, "Out"], [0.85, 1], [1, 0]], "bursts": [ { "min": 20, "max": 24 } ], "rate": 9, "life": { "min": 2.4, "max": 4 }, "speed": { "min": 20, "max": 70 }, "gravity": 60, "size": { "min": 36, "max": 64 }, "rotation": { "min": 0, "max": 360 }, "spin": { "min": -140, "max": 140 }, "tumble": { "min": 60, "max": 180 }, "sprite": "UI/Sprites/Things/mapleleaf" } ] },
              { "name": "puzzle_3", "active": false, "rect": { "size": [1, 1] }, "components": [ "UIParticleSystem",
                { "type": "ParticleSystem", "duration": 1, "loops": true, "shape": "Box", "shapeSize": [1344, 896, 0], "sizeOverLife": [[0, 0], [0.12, 1, "Out"], [0.85, 1], [1, 0]], "bursts": [ { "min": 26, "max": 30 } ], "rate": 12, "life": { "min": 2, "max": 3.5 }, "speed": { "min": 10, "max": 50 }, "gravity": -12, "size": { "min": 18, "max": 44 }, "startColors": [ "#FFF3B8", "#FFE07A" ], "sprite": "UI/Sprites/UI/glow" } ] },
              { "name": "puzzle_4", "active": false, "rect": { "size": [1, 1] }, "components": [ "UIParticleSystem",
                { "type": "ParticleSystem", "duration": 1, "loops": true, "shape": "Box", "shapeSize": [1344, 896, 0], "sizeOverLife": [[0, 0], [0.12, 1, "Out"], [0.85, 1], [1, 0]], "bursts": [ { "min": 34, "max": 40 } ], "rate": 16, "life": { "min": 2.4, "max": 4 }, "speed": { "min": 20, "max": 60 }, "gravity": 45, "size": { "min": 14, "max": 26 }, "rotation": { "min": 0, "max": 360 }, "spin": { "min": -120, "max": 120 }, "tumble": { "min": 60, "max": 200 }, "startColors": [ "#B98BE8", "#E7D4FF", "#FFFFFF" ], "sprite": "UI/Sprites/UI/plain_small" } ] },
              { "name": "puzzle_5", "active": false, "rect": { "size": [1, 1] }, "components": [ "UIParticleSystem",
                { "type": "ParticleSystem", "duration": 1, "loops": true, "shape": "Box", "shapeSize": [1344, 896, 0], "sizeOverLife": [[0, 0], [0.12, 1, "Out"], [0.85, 1], [1, 0]], "bursts": [ { "min": 44, "max": 50 } ], "rate": 18, "life": { "min": 2.4, "max": 4 }, "speed": { "min": 10, "max": 40 }, "gravity": 40, "size": { "min": 20, "max": 44 }, "rotation": { "min": 0, "max": 60 }, "spin": { "min": -40, "max": 40 }, "startColors": [ "#FFFFFF", "#FFFFFFD0", "#E4EEFFC0" ], "sprite": "UI/Sprites/UI/minigames/flake" } ] } ] } ] },
          { "use": "UI/Kit/Sheen", "name": "sheen", "active": false, "margins": [24, 24, 24, 24], "components": [ { "type": "Animator", "controller": "UI/MiniGames/Shine", "unscaled": false } ], "change": { "Band/Light": { "rect": { "size": [340, 0] } } } } ] } ] },
    { "name": "goalFrame", "active": false, "rect": { "anchor": "bottomRight", "pivot": [0.5, 0], "at": [0, 4], "size": [492, 492] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/minigames/board" }, { "type": "Button", "looks": { "pressed": "#FFFFFF" }, "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent" ],
      "children": [
        { "name": "Mat", "rect": { "anchor": "stretch", "margins": [12, 12, 12, 12] }, "components": [ { "type": "Image", "color": "#FFF8EC", "raycastTarget": false } ] },
        { "name": "goal", "rect": { "anchor": "stretch", "margins": [34, 34, 34, 34] }, "components": [ { "type": "RawImage", "raycastTarget": false } ],
        "children": [ { "name": "missing", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "color": "#5A3A2230", "raycastTarget": false } ],
          "children": [
            { "name": "Dashes", "rect": { "anchor": "stretch", "margins": [4, 4, 4, 4] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/minigames/missing", "raycastTarget": false } ] } ] } ] } ] } ] }
