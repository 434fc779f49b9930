{ "use": "UI/MiniGames/Frame", "name": "JigsawPuzzle", "background": "#F6CFA9",
  "components": [ { "type": "JigsawPuzzleController", "sprites": [ "waco_announcement", "kansas_city_announcement", "phoenix_announcement", "salt_lake_city_announcement" ] } ],
  "content": [
    { "name": "Area", "rect": { "anchor": "stretch", "margins": [0, 0, 284, 0] }, "children": [
      { "name": "frame", "active": false, "rect": { "size": [900, 720] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/minigames/board" } ],
        "children": [
          { "name": "piece", "rect": { "size": [300, 300] }, "components": [ "JigsawPuzzlePieceController" ],
            "children": [ { "name": "picture", "rect": { "anchor": "stretch" }, "components": [ "RawImage" ], "children": [
              { "name": "Edge", "rect": { "anchor": "stretch", "margins": [-5, -7, -5, -5] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/minigames/tileframe", "raycastTarget": false } ] } ] } ] } ] } ] },
    { "name": "goalFrame", "active": false, "rect": { "anchor": "right", "at": [-130, 0], "size": [260, 260] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/minigames/board", "raycastTarget": false } ],
      "children": [ { "name": "goal", "rect": { "anchor": "stretch", "margins": [14, 14, 14, 14] }, "components": [ { "type": "RawImage", "raycastTarget": false } ] } ] } ] }
