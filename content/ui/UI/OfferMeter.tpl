{ "use": "UI/Kit/Field", "name": "Meter", "size": [176, 724],
  "components": [ "OfferMeter" ],
  "children": [
    { "use": "UI/Kit/Label", "name": "MeterInfoProgressText", "anchor": "stretchTop", "at": [0, -38], "size": [-24, 56], "fontSize": 42 },
    { "name": "Tube", "rect": { "anchor": "top", "at": [0, -322], "size": [44, 476] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#F2C894", "raycastTarget": false } ],
      "children": [
        { "name": "Inside", "rect": { "anchor": "stretch", "margins": [6, 6, 6, 6] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFF1DA", "raycastTarget": false } ] },
        { "name": "MetterFillBar", "rect": { "anchor": "stretch", "margins": [6, 6, 6, 6] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/heat", "fill": "Vertical", "fillAmount": 0, "raycastTarget": false } ] } ] },
    { "name": "Marks", "rect": { "anchor": "top", "at": [0, -344], "size": [152, 432] },
      "components": [ { "type": "VerticalLayout", "controlsHeight": true, "expandsHeight": true } ],
      "children": [
        { "name": "mark", "rect": { "size": [152, 60] }, "components": [ "LayoutElement" ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Plate", "anchor": "topLeft", "at": [76, 0], "size": [124, 124], "sprite": "UI/Sprites/UI/round_cream" },
            { "use": "UI/Kit/Image", "name": "Flame", "anchor": "topLeft", "at": [76, 5], "size": [104, 104], "sprite": "UI/Sprites/HUD/fire" } ] } ] },
    { "use": "UI/Kit/Label", "name": "MeterInfoText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 10], "size": [-16, 144], "fontSize": 30, "font": "Quicksand Heavy" } ] }
