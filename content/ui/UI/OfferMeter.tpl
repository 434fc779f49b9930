{ "use": "UI/Kit/Field", "name": "Meter", "size": [176, 724],
  "components": [ "OfferMeter" ],
  "children": [
    { "use": "UI/Kit/Label", "name": "MeterInfoProgressText", "anchor": "stretchTop", "at": [0, -38], "size": [-24, 56], "fontSize": 42 },
    { "name": "Tube", "rect": { "anchor": "top", "at": [-24, -288], "size": [36, 400] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#F2C894", "raycastTarget": false } ],
      "children": [
        { "name": "Inside", "rect": { "anchor": "stretch", "margins": [6, 6, 6, 6] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFF1DA", "raycastTarget": false } ] },
        { "name": "MetterFillBar", "rect": { "anchor": "stretch", "margins": [6, 6, 6, 6] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/heat", "fill": "Vertical", "fillAmount": 0, "raycastTarget": false } ] } ] },
    { "name": "Marks", "rect": { "anchor": "top", "at": [0, -304], "size": [152, 372] },
      "components": [ { "type": "VerticalLayout", "controlsHeight": true, "expandsHeight": true } ],
      "children": [
        { "name": "mark", "rect": { "size": [152, 60] }, "components": [ "LayoutElement" ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Plate", "anchor": "topLeft", "at": [52, 0], "size": [104, 104], "sprite": "UI/Sprites/UI/round_cream" },
            { "use": "UI/Kit/Image", "name": "Flame", "anchor": "topLeft", "at": [52, 4], "size": [88, 88], "sprite": "UI/Sprites/HUD/fire" },
            { "use": "UI/Kit/Label", "name": "Number", "anchor": "topLeft", "at": [126, 0], "size": [40, 52], "fontSize": 40 } ] } ] },
    { "name": "leftPanel_MetterInfo_PreWar", "rect": { "anchor": "stretchBottom", "at": [0, 116], "size": [-16, 208] },
      "children": [ { "use": "UI/Kit/Label", "name": "MeterInfoText", "anchor": "stretch", "fontSize": 28, "style": "GreyText" } ] },
    { "name": "leftPanel_MetterInfo_AtWar", "active": false, "rect": { "anchor": "stretchBottom", "at": [0, 116], "size": [-16, 208] },
      "children": [
        { "name": "Fire", "rect": { "anchor": "top", "at": [0, -38] }, "components": [ { "type": "Animator", "controller": "UI/HUD/Bob" } ],
          "children": [ { "use": "UI/Kit/Image", "name": "Icon", "size": [108, 108], "sprite": "UI/Sprites/HUD/fire" } ] },
        { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretchBottom", "at": [0, 24], "size": [0, 48], "fontSize": 30, "style": "RedText", "key": "biddingWar_header", "text": "Bidding War!" } ] } ] }
