{ "name": "PickList", "rect": { "size": [340, 400] }, "components": [ "PickList" ],
  "children": [
    { "use": "UI/Tools/Cell", "name": "filter", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, 0], "size": [0, 44], "hint": "Filter" },
    { "use": "UI/Kit/LongList", "name": "List", "anchor": "stretch", "margins": [0, 0, 0, 50], "spacing": 2,
      "content": [
        { "name": "row", "rect": { "size": [340, 40] },
          "components": [ { "type": "PickRow", "button": "." }, { "type": "Button", "targetGraphic": "." }, { "type": "Image", "sprite": "UI/Sprites/UI/plain" } ],
          "children": [
            { "name": "label", "rect": { "anchor": "stretch", "margins": [12, 2, 8, 2] },
              "components": [ { "type": "Text", "fontSize": 20, "bold": true, "color": "#43352B", "alignment": "MiddleLeft", "markup": false, "bestFit": true, "minSize": 14, "maxSize": 20, "raycastTarget": false } ] } ] } ] } ] }
