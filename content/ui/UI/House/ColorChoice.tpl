{ "name": "ColorChoice", "rect": { "size": [512, 100] },
  "components": [ "ColorChoice", { "type": "VerticalLayout", "spacing": 12, "padding": [20, 20, 20, 0], "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
  "children": [
    { "name": "Value", "rect": { "size": [472, 72] }, "components": [ { "type": "LayoutElement", "preferredHeight": 72 }, { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Label", "name": "potentialValueTitleText", "anchor": "stretch", "margins": [16, 4, 192, 4], "fontSize": 24, "style": "GreyText", "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "potentialValueText", "anchor": "right", "at": [-100, 0], "size": [168, 52], "fontSize": 32, "align": "MiddleRight" } ] },
    { "use": "UI/House/SwatchStrip", "name": "colorTypeSample" } ] }
