{ "name": "Slider", "rect": { "size": [480, 64] },
  "components": [
    { "type": "Slider", "targetGraphic": "Way/Handle", "fill": "Way/Fill", "handle": "Way/Handle" },
    { "type": "Image", "color": "#FFFFFF00" } ],
  "children": [
    { "name": "Back", "rect": { "anchor": "stretchMiddle", "size": [0, 36] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_back", "raycastTarget": false } ] },
    { "name": "Way", "rect": { "anchor": "stretch", "margins": [30, 0, 30, 0] },
      "children": [
        { "name": "Fill", "rect": { "anchor": "stretchMiddle", "size": [60, 36] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_teal", "raycastTarget": false } ] },
        { "name": "Handle", "rect": { "anchor": "center", "size": [68, 68] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_white", "raycastTarget": false } ] } ] } ] }
