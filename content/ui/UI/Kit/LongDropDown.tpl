{ "use": "UI/Kit/DropDown", "name": "LongDropDown", "components": [ { "type": "DropDown", "list": "LongList" } ],
  "children": [
    { "name": "LongList", "active": false, "rect": { "anchor": "stretchBottom", "pivot": [0.5, 1], "size": [0, 456] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream" } ],
      "children": [
        { "use": "UI/Kit/ScrollList", "name": "Rows", "anchor": "stretch", "margins": [16, 20, 16, 16], "spacing": 0, "padding": [0, 0, 0, 0],
          "content": [
            { "name": "Item", "rect": { "size": [360, 72] },
              "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFFFFF00" }, "Button" ],
              "children": [
                { "name": "Mark", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#2BA59A33", "raycastTarget": false } ] },
                { "name": "Label", "rect": { "anchor": "stretch", "margins": [20, 0, 20, 0] },
                  "components": [ { "type": "Text", "bestFit": true, "minSize": 18, "maxSize": 34, "bold": true, "color": "#43352B", "alignment": "MiddleLeft", "raycastTarget": false } ] } ] } ] } ] } ] }
