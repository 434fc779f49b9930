{ "name": "Meter", "rect": { "size": [564, 76] },
  "components": [ "OfferMeter" ],
  "children": [
    { "name": "MetterFillBar", "rect": { "anchor": "left", "pivot": [0, 0.5], "at": [24, -2], "size": [120, 18] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/heat", "fill": "Horizontal", "fillAmount": 0, "raycastTarget": false } ] },
    { "name": "Marks", "rect": { "anchor": "left", "pivot": [0, 0.5], "at": [0, 2], "size": [168, 76] },
      "components": [ { "type": "HorizontalLayout", "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "name": "mark", "rect": { "size": [56, 76] }, "components": [ "LayoutElement" ],
          "children": [ { "use": "UI/Kit/Image", "name": "Flame", "anchor": "center", "size": [74, 74], "sprite": "UI/Sprites/HUD/fire" } ] } ] },
    { "use": "UI/Kit/Label", "name": "MeterInfoProgressText", "anchor": "left", "at": [210, 0], "size": [76, 56], "fontSize": 38 },
    { "use": "UI/Kit/Label", "name": "MeterInfoText", "anchor": "stretch", "margins": [252, 4, 0, 4], "fontSize": 32, "font": "Quicksand Heavy" } ] }
