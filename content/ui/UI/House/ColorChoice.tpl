{ "name": "ColorChoice", "rect": { "size": [512, 100] },
  "components": [ "ColorChoice", { "type": "VerticalLayout", "spacing": 8, "padding": [12, 28, 12, 0], "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
  "children": [
    { "name": "Value", "rect": { "size": [472, 64] }, "components": [ { "type": "LayoutElement", "preferredHeight": 64 }, { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "gainSign", "anchor": "left", "at": [36, 0], "size": [40, 40], "sprite": "UI/Sprites/UI/sign_up", "color": "#4C8F3B" },
        { "use": "UI/Kit/Image", "name": "lossSign", "anchor": "left", "at": [36, 0], "size": [40, 40], "sprite": "UI/Sprites/UI/sign_down", "color": "#E0584A" },
        { "use": "UI/Kit/Label", "name": "potentialValueTitleText", "anchor": "stretch", "margins": [68, 4, 204, 4], "fontSize": 28, "style": "GreyText", "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "potentialValueText", "anchor": "stretchRight", "pivot": [1, 0.5], "at": [-16, 0], "size": [184, 0], "fontSize": 38, "font": "Quicksand Heavy", "align": "MiddleRight" } ] },
    { "use": "UI/House/SwatchStrip", "name": "colorTypeSample" } ] }
