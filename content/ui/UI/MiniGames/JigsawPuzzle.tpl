{ "use": "UI/MiniGames/Frame", "name": "JigsawPuzzle", "background": "#FFFFFF",
  "place": "UI/Sprites/UI/minigames/parlour", "things": [
    { "use": "UI/MiniGames/FootShade", "anchor": "bottomRight", "at": [-126, 30], "size": [150, 44] },
    { "use": "UI/Kit/Image", "name": "Vase", "anchor": "bottomRight", "at": [-132, 76], "size": [106, 106], "sprite": "UI/Sprites/Things/pottery" },
    { "use": "UI/Kit/Image", "name": "Sunflower", "anchor": "bottomRight", "at": [-132, 170], "size": [110, 110], "sprite": "UI/Sprites/Things/sunflower" } ],
  "change": { "Rays": { "active": false } },
  "components": [ { "type": "JigsawPuzzleController", "sprites": [ "puzzle_0", "puzzle_1", "puzzle_2", "puzzle_3", "puzzle_4", "puzzle_5", "puzzle_6", "puzzle_7", "puzzle_8", "puzzle_9" ] } ],
  "content": [
    { "name": "Area", "rect": { "anchor": "stretch", "margins": [0, 0, 452, 0] }, "children": [
      { "name": "frame", "active": false, "rect": { "size": [900, 720] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/minigames/board" } ],
        "children": [
          { "name": "ground", "rect": { "anchor": "stretch", "margins": [24, 24, 24, 24] }, "components": [ { "type": "RawImage", "color": "#E8BE9020", "raycastTarget": false } ] },
          { "name": "piece", "rect": { "size": [300, 300] }, "components": [ "JigsawPuzzlePieceController" ],
            "children": [ { "name": "picture", "rect": { "anchor": "stretch" }, "components": [ "RawImage" ], "children": [
              { "name": "edge", "rect": { "anchor": "stretch", "margins": [-5, -6, -5, -5] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/minigames/tileframe", "raycastTarget": false } ] } ] } ] },
          { "use": "UI/Kit/Sheen", "name": "sheen", "active": false, "margins": [24, 24, 24, 24], "components": [ { "type": "Animator", "controller": "UI/MiniGames/Shine", "unscaled": false } ], "change": { "Band/Light": { "rect": { "size": [340, 0] } } } } ] } ] },
    { "name": "goalFrame", "active": false, "rect": { "anchor": "right", "pivot": [1, 0.5], "at": [0, 0], "size": [432, 432] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/minigames/board" }, { "type": "Button", "looks": { "pressed": "#FFFFFF" }, "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent" ],
      "children": [ { "name": "goal", "rect": { "anchor": "stretch", "margins": [14, 14, 14, 14] }, "components": [ { "type": "RawImage", "raycastTarget": false } ],
        "children": [ { "name": "missing", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "color": "#5A3A2290", "raycastTarget": false } ],
          "children": [
            { "name": "Dashes", "rect": { "anchor": "stretch", "margins": [4, 4, 4, 4] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/minigames/missing", "raycastTarget": false } ] },
            { "use": "UI/Kit/Label", "name": "Mark", "anchor": "stretch", "margins": [16, 8, 16, 8], "fontSize": 84, "text": "?", "style": "WhiteText_Outline" } ] } ] } ] } ] }
