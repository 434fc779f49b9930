{ "name": "ScrollList", "rect": { "size": [800, 600] },
  "components": [ { "type": "ScrollView", "content": "Viewport/Content", "viewport": "Viewport" }, { "type": "Image", "color": "#FFFFFF00" } ],
  "children": [
    { "name": "Viewport", "rect": { "anchor": "stretch" }, "components": [ "Mask" ],
      "children": [
        { "name": "Content", "rect": { "anchor": "stretchTop", "pivot": [0, 1], "size": [0, 0] },
          "components": [
            { "type": "VerticalLayout", "spacing": 12, "padding": [8, 16, 8, 8], "alignment": "Top", "controlsWidth": true, "expandsWidth": true },
            { "type": "SizeFitter", "vertical": "Preferred" } ] } ] } ],
  "exposes": { "content": "Viewport/Content:children", "spacing": "Viewport/Content:VerticalLayout.spacing", "padding": "Viewport/Content:VerticalLayout.padding", "controlsHeight": "Viewport/Content:VerticalLayout.controlsHeight" } }
