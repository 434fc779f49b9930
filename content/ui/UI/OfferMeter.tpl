{ "name": "Meter", "rect": { "size": [432, 140] },
  "components": [ "OfferMeter", { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ],
  "children": [
    { "name": "MetterFillBar", "rect": { "anchor": "topLeft", "pivot": [0, 0.5], "at": [44, -44], "size": [228, 20] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/heat", "fill": "Horizontal", "fillAmount": 0, "raycastTarget": false } ] },
    { "name": "Marks", "rect": { "anchor": "topLeft", "pivot": [0, 0.5], "at": [20, -40], "size": [276, 84] },
      "components": [ { "type": "HorizontalLayout", "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "name": "mark", "rect": { "size": [84, 84] }, "components": [ "LayoutElement" ],
          "children": [ { "use": "UI/Kit/Image", "name": "Flame", "anchor": "center", "size": [84, 84], "sprite": "UI/Sprites/HUD/fire" } ] } ] },
    { "use": "UI/Kit/Label", "name": "MeterInfoProgressText", "anchor": "topRight", "at": [-66, -42], "size": [108, 52], "fontSize": 40, "style": "WhiteText" },
    { "use": "UI/Kit/Label", "name": "MeterInfoText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 4], "size": [-32, 58], "fontSize": 30, "style": "WhiteText" } ] }
