{ "name": "DebugPanel", "rect": {}, "components": [ { "type": "Canvas", "sortingOrder": 200 }, "DebugPanel" ],
  "children": [
    { "name": "controlPanel", "active": false, "rect": { "at": [0, -8], "size": [1400, 960] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream" } ],
      "children": [
        { "name": "Pages", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -20], "size": [-48, 60] },
          "components": [ { "type": "HorizontalLayout", "spacing": 8, "alignment": "Left" } ],
          "children": [ { "use": "UI/Tools/SmallButton", "name": "page", "size": [184, 56] } ] },
        { "name": "Area", "rect": { "anchor": "stretch", "margins": [24, 72, 24, 88] },
          "components": [ { "type": "VerticalLayout", "spacing": 8, "controlsWidth": true, "controlsHeight": true, "expandsWidth": true, "expandsHeight": true } ],
          "children": [
            { "use": "UI/Kit/ScrollList", "name": "lineArea", "spacing": 6, "padding": [0, 4, 0, 4],
              "content": [
                { "name": "line", "rect": { "size": [1340, 52] }, "components": [ "DebugLine", { "type": "HorizontalLayout", "spacing": 8, "alignment": "Left" } ],
                  "children": [
                    { "use": "UI/Tools/SmallButton", "name": "go", "size": [380, 50] },
                    { "use": "UI/Kit/CheckBox", "name": "isOn", "size": [48, 48] },
                    { "name": "label", "rect": { "size": [900, 48] },
                      "components": [ { "type": "Text", "fontSize": 22, "bold": true, "color": "#43352B", "alignment": "MiddleLeft", "raycastTarget": false } ] },
                    { "use": "UI/Tools/LongChoice", "name": "choice", "size": [360, 50] },
                    { "use": "UI/Tools/Cell", "name": "field", "size": [180, 48] } ] } ] },
            { "use": "UI/Kit/ScrollList", "name": "viewArea",
              "content": [
                { "name": "view", "rect": { "size": [1340, 100] },
                  "components": [
                    { "type": "Text", "fontSize": 20, "color": "#43352B", "alignment": "UpperLeft", "markup": false, "wraps": true, "raycastTarget": false },
                    { "type": "SizeFitter", "vertical": "Preferred" } ] } ] } ] },
        { "name": "message", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 18], "size": [-64, 44] },
          "components": [ { "type": "Text", "bestFit": true, "minSize": 14, "maxSize": 22, "bold": true, "color": "#A33B2A", "alignment": "MiddleLeft", "markup": false, "raycastTarget": false } ] } ] },
    { "use": "UI/Tools/SmallButton", "name": "open", "anchor": "right", "pivot": [1, 0.5], "at": [-4, 190], "size": [96, 44], "label": "Debug" } ] }
