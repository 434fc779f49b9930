{ "name": "ScrollRow", "rect": { "size": [1200, 440] },
  "components": [ { "type": "ScrollView", "content": "Viewport/Content", "viewport": "Viewport", "horizontal": true, "vertical": false }, { "type": "Image", "color": "#FFFFFF00" } ],
  "children": [
    { "name": "Viewport", "rect": { "anchor": "stretch" }, "components": [ "Mask" ],
      "children": [
        { "name": "Content", "rect": { "anchor": "stretchLeft", "pivot": [0, 1], "size": [0, 0] },
          "components": [
            { "type": "HorizontalLayout", "spacing": 16, "padding": [16, 8, 16, 8], "alignment": "Left" },
            { "type": "SizeFitter", "horizontal": "Preferred" } ] } ] } ],
  "exposes": { "content": "Viewport/Content:children", "spacing": "Viewport/Content:HorizontalLayout.spacing" } }
