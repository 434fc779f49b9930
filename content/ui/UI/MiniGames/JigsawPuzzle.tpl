{ "use": "UI/MiniGames/Frame", "name": "JigsawPuzzle", "background": "#FFFFFF",
  "place": "UI/Sprites/UI/minigames/parlour", "things": [
    { "use": "UI/MiniGames/FootShade", "anchor": "bottomRight", "at": [-186, 34], "size": [380, 44] } ],
  "change": { "Rays": { "active": false }, "Play": { "rect": { "margins": [52, 36, 352, 132] } } },
  "components": [ { "type": "JigsawPuzzleController", "sprites": [ "puzzle_0", "puzzle_1", "puzzle_2", "puzzle_3", "puzzle_4", "puzzle_5" ] } ],
  "content": [
    { "name": "Area", "rect": { "anchor": "stretch", "margins": [0, 0, 0, 0] }, "children": [
      { "name": "frame", "active": false, "rect": { "size": [900, 720] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/minigames/board" } ],
        "children": [
          { "use": "UI/Kit/Image", "name": "FootShade", "anchor": "stretchBottom", "at": [0, -10], "size": [70, 46], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#3A2010C0" },
          { "name": "gap", "rect": { "size": [300, 300] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/tilegap", "raycastTarget": false } ],
            "children": [ { "name": "ghost", "rect": { "anchor": "stretch", "margins": [10, 10, 10, 10] }, "components": [ { "type": "RawImage", "color": "#FFFFFF48", "raycastTarget": false } ] } ] },
          { "name": "piece", "rect": { "size": [300, 300] }, "components": [ "JigsawPuzzlePieceController" ],
            "children": [ { "name": "picture", "rect": { "anchor": "stretch" }, "components": [ "RawImage" ], "children": [
              { "name": "edge", "rect": { "anchor": "stretch", "margins": [-8, -24, -8, -8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/minigames/tileframe", "raycastTarget": false } ] } ] } ] },
          { "use": "UI/Kit/Sheen", "name": "sheen", "active": false, "margins": [24, 24, 24, 24], "components": [ { "type": "Animator", "controller": "UI/MiniGames/Shine", "unscaled": false } ], "change": { "Band/Light": { "rect": { "size": [340, 0] } } } } ] } ] },
    { "name": "goalFrame", "active": false, "rect": { "anchor": "bottomRight", "pivot": [1.735, 0], "at": [610, 4], "size": [392, 392] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/minigames/board" }, { "type": "Button", "looks": { "pressed": "#FFFFFF" }, "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent" ],
      "children": [
        { "name": "Mat", "rect": { "anchor": "stretch", "margins": [12, 12, 12, 12] }, "components": [ { "type": "Image", "color": "#FFF8EC", "raycastTarget": false } ] },
        { "name": "goal", "rect": { "anchor": "stretch", "margins": [26, 26, 26, 26] }, "components": [ { "type": "RawImage", "raycastTarget": false } ],
        "children": [ { "name": "missing", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "color": "#5A3A2230", "raycastTarget": false } ],
          "children": [
            { "name": "Dashes", "rect": { "anchor": "stretch", "margins": [4, 4, 4, 4] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/minigames/missing", "raycastTarget": false } ] } ] } ] } ] } ] }
