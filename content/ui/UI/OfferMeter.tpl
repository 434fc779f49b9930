{ "name": "Meter", "rect": { "size": [564, 76] },
  "components": [ "OfferMeter" ],
  "children": [
    { "name": "MetterFillBar", "rect": { "anchor": "left", "pivot": [0, 0.5], "at": [32, -2], "size": [120, 18] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/heat", "fill": "Horizontal", "fillAmount": 0, "raycastTarget": false } ] },
    { "name": "Marks", "rect": { "anchor": "left", "pivot": [0, 0.5], "at": [8, 2], "size": [168, 76] },
      "components": [ { "type": "HorizontalLayout", "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "name": "mark", "rect": { "size": [56, 76] }, "components": [ "LayoutElement" ],
          "children": [ { "use": "UI/Kit/Image", "name": "Flame", "anchor": "center", "size": [56, 56], "sprite": "UI/Sprites/HUD/fire" } ] } ] },
    { "use": "UI/Kit/Label", "name": "MeterInfoProgressText", "anchor": "left", "at": [218, 0], "size": [72, 56], "fontSize": 34, "font": "Quicksand Heavy" },
    { "use": "UI/Kit/Label", "name": "MeterInfoText", "anchor": "stretch", "margins": [270, 12, -6, 12], "fontSize": 32, "font": "Quicksand Heavy" } ] }
