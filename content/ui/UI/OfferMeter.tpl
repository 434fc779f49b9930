{ "use": "UI/Kit/Field", "name": "Meter", "size": [296, 724],
  "components": [ "OfferMeter" ],
  "children": [
    { "use": "UI/Kit/Label", "name": "MeterInfoProgressText", "anchor": "stretchTop", "at": [0, -38], "size": [-24, 56], "fontSize": 42 },
    { "name": "Tube", "rect": { "anchor": "top", "at": [-24, -316], "size": [44, 456] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#DDCBAE", "raycastTarget": false } ],
      "children": [
        { "name": "Inside", "rect": { "anchor": "stretch", "margins": [6, 6, 6, 6] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFFBF3", "raycastTarget": false } ] },
        { "name": "MetterFillBar", "rect": { "anchor": "stretch", "margins": [6, 6, 6, 6] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/heat", "fill": "Vertical", "fillAmount": 0, "raycastTarget": false } ] } ] },
    { "name": "Marks", "rect": { "anchor": "top", "at": [0, -340], "size": [200, 424] },
      "components": [ { "type": "VerticalLayout", "controlsHeight": true, "expandsHeight": true } ],
      "children": [
        { "name": "mark", "rect": { "size": [200, 60] }, "components": [ "LayoutElement" ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Plate", "anchor": "topLeft", "at": [76, 0], "size": [108, 108], "sprite": "UI/Sprites/UI/round_cream" },
            { "use": "UI/Kit/Image", "name": "Flame", "anchor": "topLeft", "at": [76, 4], "size": [88, 88], "sprite": "UI/Sprites/HUD/fire" },
            { "use": "UI/Kit/Label", "name": "Number", "anchor": "topLeft", "at": [162, 0], "size": [48, 52], "fontSize": 40 } ] } ] },
    { "name": "leftPanel_MetterInfo_PreWar", "rect": { "anchor": "stretchBottom", "at": [0, 76], "size": [-28, 136] },
      "children": [ { "use": "UI/Kit/Label", "name": "MeterInfoText", "anchor": "stretch", "fontSize": 28, "style": "GreyText" } ] },
    { "name": "leftPanel_MetterInfo_AtWar", "active": false, "rect": { "anchor": "stretchBottom", "at": [0, 76], "size": [-28, 136] },
      "children": [
        { "name": "Fire", "rect": { "anchor": "top", "at": [0, -38] }, "components": [ { "type": "Animator", "controller": "UI/HUD/Bob" } ],
          "children": [ { "use": "UI/Kit/Image", "name": "Icon", "size": [108, 108], "sprite": "UI/Sprites/HUD/fire" } ] },
        { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretchBottom", "at": [0, 24], "size": [0, 48], "fontSize": 30, "style": "RedText", "key": "biddingWar_header", "text": "Bidding War!" } ] } ] }
