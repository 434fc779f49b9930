{ "name": "offer", "rect": { "size": [0, 0] },
  "components": [ { "type": "OfferCard", "emotions": ".", "button": "ActiveCard/Base" }, { "type": "BuyerEmotions", "emoji": "bubble/Emoji" }, { "type": "Animator", "controller": "UI/OfferCard" } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "glow", "active": false, "sprite": "UI/Sprites/UI/glow_gold", "components": [ { "type": "Image", "keepsAspect": false } ] },
    { "use": "UI/Kit/Card", "name": "ActiveCard", "anchor": "center",
      "change": { "Base": { "components": [ "Button" ] } },
      "content": [
        { "name": "Ground", "rect": { "anchor": "topLeft", "pivot": [0, 1], "at": [10, -10] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#BFE3F2", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
          "children": [ { "use": "UI/BuyerFaces", "name": "faces", "anchor": "bottom", "pivot": [0.5, 0], "at": [0, -8] },
                        { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "components": [ { "type": "Image", "keepsAspect": false } ] } ] },
        { "use": "UI/Kit/Label", "name": "price", "anchor": "bottom", "fontSize": 62 },
        { "use": "UI/Kit/Label", "name": "familyName", "anchor": "bottom", "fontSize": 28, "style": "GreyText" } ] },
    { "name": "crown", "active": false, "rect": { "at": [0, 206], "size": [300, 76] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ribbon_gold", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [52, 14, 52, 10], "fontSize": 30, "style": "DarkBrownText", "key": "topOffer_label", "text": "TOP OFFER" } ] },
    { "name": "bubble", "active": false, "rect": { "size": [120, 120] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Emoji", "anchor": "stretch", "margins": [6, 6, 6, 6] } ] } ] }
