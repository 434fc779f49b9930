{ "name": "DropDown", "rect": { "size": [400, 88] },
  "components": [
    { "type": "DropDown", "targetGraphic": ".", "caption": "Caption", "list": "List" },
    { "type": "Image", "sprite": "UI/Sprites/UI/button_cream" } ],
  "children": [
    { "name": "Caption", "rect": { "anchor": "stretch", "margins": [28, 16, 80, 8] },
      "components": [ { "type": "Text", "bestFit": true, "minSize": 18, "maxSize": 36, "bold": true, "color": "#43352B", "alignment": "MiddleLeft", "raycastTarget": false } ] },
    { "use": "UI/Kit/Image", "name": "Arrow", "rect": { "anchor": "right", "at": [-48, 4], "size": [44, 44] }, "sprite": "UI/Sprites/UI/sign_down", "color": "#8D7A67" },
    { "name": "List", "active": false, "rect": { "anchor": "stretchBottom", "pivot": [0.5, 1], "size": [0, 100] },
      "components": [
        { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream" },
        { "type": "VerticalLayout", "padding": [16, 18, 16, 16], "controlsWidth": true, "expandsWidth": true },
        { "type": "SizeFitter", "vertical": "Preferred" } ],
      "children": [
        { "name": "Item", "rect": { "size": [360, 72] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFFFFF00" }, "Button" ],
          "children": [
            { "name": "Mark", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#2BA59A33", "raycastTarget": false } ] },
            { "name": "Label", "rect": { "anchor": "stretch", "margins": [20, 0, 20, 0] },
              "components": [ { "type": "Text", "bestFit": true, "minSize": 18, "maxSize": 34, "bold": true, "color": "#43352B", "alignment": "MiddleLeft", "raycastTarget": false } ] } ] } ] } ] }
