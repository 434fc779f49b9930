{ "name": "buildMenu", "active": false, "rect": { "anchor": "stretch" },
  "children": [
    { "name": "Columns", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [0, 116], "size": [0, -368] },
      "components": [ { "type": "HorizontalLayout", "spacing": 4 } ],
      "children": [
        { "use": "UI/Tools/ShortList", "name": "column", "size": [232, 700],
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#F4EFE6" } ], "change": { "List": { "margins": [8, 8, 8, 8] } } } ] },
    { "use": "UI/Kit/ScrollRow", "name": "strip", "active": false, "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 120], "size": [0, 176], "spacing": 6,
      "change": { "Viewport/Content": { "components": [ { "type": "HorizontalLayout", "padding": [8, 4, 8, 4] } ] } },
      "content": [
        { "name": "preview", "rect": { "size": [224, 168] },
          "components": [ { "type": "PickRow", "button": "." }, { "type": "Button", "targetGraphic": "." }, { "type": "Image", "sprite": "UI/Sprites/UI/plain" } ],
          "children": [
            { "name": "icon", "rect": { "anchor": "top", "pivot": [0.5, 1], "at": [0, -4], "size": [120, 120] }, "components": [ { "type": "RawImage", "raycastTarget": false } ] },
            { "name": "label", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 4], "size": [-12, 40] },
              "components": [ { "type": "Text", "fontSize": 16, "bold": true, "color": "#43352B", "alignment": "MiddleCenter", "markup": false, "bestFit": true, "minSize": 12, "maxSize": 17, "raycastTarget": false } ] } ] } ] } ] }
