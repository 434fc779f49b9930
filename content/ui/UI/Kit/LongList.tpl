{ "name": "LongList", "rect": { "size": [800, 600] },
  "components": [ { "type": "ScrollView", "content": "Viewport/Content", "viewport": "Viewport" }, { "type": "Image", "color": "#FFFFFF00" } ],
  "children": [
    { "name": "Viewport", "rect": { "anchor": "stretch" }, "components": [ "Mask" ],
      "children": [
        { "name": "Content", "rect": { "anchor": "stretchTop", "pivot": [0, 1], "size": [0, 0] }, "components": [ { "type": "RecyclingList", "rowTemplate": null, "spacing": 12 } ] } ] } ],
  "exposes": { "spacing": "Viewport/Content:RecyclingList.spacing", "content": "Viewport/Content:children" } }
