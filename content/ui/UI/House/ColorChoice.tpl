{ "name": "ColorChoice", "rect": { "size": [512, 100] },
  "components": [ "ColorChoice", { "type": "VerticalLayout", "spacing": 12, "padding": [12, 20, 12, 0], "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
  "children": [
    { "name": "Value", "rect": { "size": [472, 92] }, "components": [ { "type": "LayoutElement", "preferredHeight": 92 }, { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Label", "name": "potentialValueTitleText", "anchor": "stretchTop", "at": [0, -28], "size": [-24, 36], "fontSize": 28, "style": "GreyText" },
        { "use": "UI/Kit/Label", "name": "potentialValueText", "anchor": "stretchBottom", "at": [0, 30], "size": [-24, 44], "fontSize": 34 } ] },
    { "use": "UI/House/SwatchStrip", "name": "colorTypeSample" } ] }
