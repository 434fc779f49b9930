{ "name": "Slider", "rect": { "size": [480, 64] },
  "components": [
    { "type": "Slider", "targetGraphic": "HandleWay/Handle", "fill": "FillWay/Fill", "handle": "HandleWay/Handle" },
    { "type": "Image", "color": "#FFFFFF00" } ],
  "children": [
    { "name": "Back", "rect": { "anchor": "stretchMiddle", "size": [0, 36] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_back", "raycastTarget": false } ] },
    { "name": "FillWay", "rect": { "anchor": "stretchMiddle", "size": [-60, 28] },
      "children": [
        { "name": "Fill", "rect": { "anchor": "stretch", "size": [52, 0] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_teal", "raycastTarget": false } ] } ] },
    { "name": "HandleWay", "rect": { "anchor": "stretchMiddle", "size": [-60, 28] },
      "children": [
        { "name": "Handle", "rect": { "anchor": "stretchLeft", "size": [68, 40] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_white", "raycastTarget": false } ] } ] } ] }
