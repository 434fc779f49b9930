{ "name": "ColorChoice", "rect": { "size": [512, 100] },
  "components": [ "ColorChoice", { "type": "VerticalLayout", "spacing": 8, "padding": [12, 28, 12, 0], "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
  "children": [
    { "name": "Value", "rect": { "size": [472, 64] }, "components": [ { "type": "LayoutElement", "preferredHeight": 64 } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "gainSign", "anchor": "left", "at": [28, 0], "size": [44, 44], "sprite": "UI/Sprites/UI/sign_up", "color": "#4C8F3B" },
        { "use": "UI/Kit/Image", "name": "lossSign", "anchor": "left", "at": [28, 0], "size": [44, 44], "sprite": "UI/Sprites/UI/sign_down", "color": "#E0584A" },
        { "use": "UI/Kit/Label", "name": "potentialValueTitleText", "anchor": "stretch", "margins": [60, 0, 200, 0], "fontSize": 28, "style": "GreyText", "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "potentialValueText", "anchor": "stretchRight", "pivot": [1, 0.5], "at": [-12, 0], "size": [188, 0], "fontSize": 38, "align": "MiddleRight" } ] },
    { "use": "UI/House/SwatchStrip", "name": "colorTypeSample" } ] }
