{ "name": "ColorChoice", "rect": { "size": [512, 100] },
  "components": [ "ColorChoice", { "type": "VerticalLayout", "spacing": 8, "padding": [12, 28, 12, 0], "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
  "children": [
    { "name": "Value", "rect": { "size": [472, 64] }, "components": [ { "type": "LayoutElement", "preferredHeight": 64 } ],
      "children": [
        { "use": "UI/Kit/Label", "name": "potentialValueTitleText", "anchor": "stretch", "margins": [12, 0, 200, 0], "fontSize": 28, "style": "GreyText", "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "potentialValueText", "anchor": "stretchRight", "pivot": [1, 0.5], "at": [-12, 0], "size": [188, 0], "fontSize": 38, "align": "MiddleRight" } ] },
    { "use": "UI/House/SwatchStrip", "name": "colorTypeSample" } ] }
