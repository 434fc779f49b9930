{ "use": "UI/Kit/Field", "name": "Meter", "size": [296, 724],
  "components": [ "OfferMeter" ],
  "children": [
    { "use": "UI/Kit/Label", "name": "MeterInfoProgressText", "anchor": "stretchTop", "at": [0, -38], "size": [-24, 56], "fontSize": 42 },
    { "name": "Tube", "rect": { "anchor": "top", "at": [-40, -312], "size": [84, 476] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#DDCBAE", "raycastTarget": false } ],
      "children": [
        { "name": "Inside", "rect": { "anchor": "stretch", "margins": [7, 7, 7, 7] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFFBF3", "raycastTarget": false } ] },
        { "name": "MetterFillBar", "rect": { "anchor": "stretch", "margins": [7, 7, 7, 7] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/heat", "fill": "Vertical", "fillAmount": 0, "raycastTarget": false } ] } ] },
    { "name": "Marks", "rect": { "anchor": "top", "at": [50, -312], "size": [84, 462] },
      "components": [ { "type": "VerticalLayout", "controlsHeight": true, "expandsHeight": true } ],
      "children": [
        { "name": "mark", "rect": { "size": [84, 60] }, "components": [ "LayoutElement" ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Mark", "anchor": "topLeft", "at": [16, 0], "size": [28, 5], "color": "#B8A383" },
            { "use": "UI/Kit/Label", "name": "Number", "anchor": "topLeft", "at": [58, 0], "size": [48, 44], "fontSize": 32 } ] } ] },
    { "name": "leftPanel_MetterInfo_PreWar", "rect": { "anchor": "stretchBottom", "at": [0, 76], "size": [-28, 136] },
      "children": [ { "use": "UI/Kit/Label", "name": "MeterInfoText", "anchor": "stretch", "fontSize": 28, "style": "GreyText" } ] },
    { "name": "leftPanel_MetterInfo_AtWar", "active": false, "rect": { "anchor": "stretchBottom", "at": [0, 76], "size": [-28, 136] },
      "children": [
        { "name": "Fire", "rect": { "anchor": "top", "at": [0, -38] }, "components": [ { "type": "Animator", "controller": "UI/HUD/Bob" } ],
          "children": [ { "use": "UI/Kit/Image", "name": "Icon", "size": [108, 108], "sprite": "UI/Sprites/HUD/fire" } ] },
        { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretchBottom", "at": [0, 24], "size": [0, 48], "fontSize": 30, "style": "RedText", "key": "biddingWar_header", "text": "Bidding War!" } ] } ] }
