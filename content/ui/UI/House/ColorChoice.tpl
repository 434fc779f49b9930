{ "name": "ColorChoice", "rect": { "size": [512, 100] },
  "components": [ "ColorChoice", { "type": "VerticalLayout", "spacing": 8, "padding": [12, 16, 12, 0], "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
  "children": [
    { "name": "Value", "rect": { "size": [472, 56] }, "components": [ { "type": "LayoutElement", "preferredHeight": 56 } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "gainSign", "anchor": "left", "at": [26, 0], "size": [36, 36], "sprite": "UI/Sprites/UI/sign_up", "color": "#4C8F3B" },
        { "use": "UI/Kit/Image", "name": "lossSign", "anchor": "left", "at": [26, 0], "size": [36, 36], "sprite": "UI/Sprites/UI/sign_down", "color": "#E0584A" },
        { "use": "UI/Kit/Label", "name": "potentialValueTitleText", "anchor": "stretch", "margins": [56, 0, 220, 0], "fontSize": 28, "style": "GreyText", "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "potentialValueText", "anchor": "stretchRight", "pivot": [1, 0.5], "at": [-8, 0], "size": [156, 0], "fontSize": 34, "align": "MiddleRight" } ] },
    { "use": "UI/House/SwatchStrip", "name": "colorTypeSample" } ] }
