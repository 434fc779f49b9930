{ "name": "Grid", "rect": { "size": [800, 600] },
  "components": [ { "type": "ScrollView", "content": "Viewport/Content", "viewport": "Viewport" }, { "type": "Image", "color": "#FFFFFF00" } ],
  "children": [
    { "name": "Viewport", "rect": { "anchor": "stretch" }, "components": [ "Mask" ],
      "children": [
        { "name": "Content", "rect": { "anchor": "stretchTop", "pivot": [0, 1], "size": [0, 0] },
          "components": [
            { "type": "GridLayout", "cellSize": [176, 176], "spacing": [16, 16], "padding": [8, 16, 8, 8], "alignment": "Top" },
            { "type": "SizeFitter", "vertical": "Preferred" } ] } ] } ],
  "exposes": { "row": "ScrollView.row", "content": "Viewport/Content:children", "cellSize": "Viewport/Content:GridLayout.cellSize", "columns": "Viewport/Content:GridLayout.columns", "spacing": "Viewport/Content:GridLayout.spacing", "padding": "Viewport/Content:GridLayout.padding" } }
