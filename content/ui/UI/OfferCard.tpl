{ "name": "offer", "rect": { "size": [236, 280] },
  "components": [ { "type": "OfferCard", "emotions": ".", "button": "ActiveCard/Base" }, { "type": "BuyerEmotions", "emoji": "bubble/Emoji" } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "glow", "active": false, "size": [400, 440], "sprite": "UI/Sprites/UI/glow_gold" },
    { "use": "UI/Kit/Card", "name": "ActiveCard", "anchor": "stretch",
      "change": { "Base": { "components": [ "Button" ] } },
      "content": [
        { "name": "Face", "rect": { "anchor": "top", "at": [0, -80], "size": [140, 140] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#BFE3F2", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
          "children": [ { "use": "UI/BuyerFaces", "name": "faces", "anchor": "stretch" } ] },
        { "use": "UI/Kit/Image", "name": "Ring", "anchor": "top", "at": [0, -80], "size": [148, 148], "sprite": "UI/Sprites/UI/ring" },
        { "use": "UI/Kit/Label", "name": "familyName", "anchor": "stretchBottom", "at": [0, 95], "size": [-48, 64], "fontSize": 28, "style": "GreyText" },
        { "use": "UI/Kit/Label", "name": "price", "anchor": "stretchBottom", "at": [0, 42], "size": [-24, 46], "fontSize": 36 } ] },
    { "name": "crown", "active": false, "rect": { "anchor": "top", "at": [0, 4], "size": [208, 56] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ribbon_gold", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [40, 12, 40, 6], "fontSize": 22, "style": "DarkBrownText", "key": "topOffer_label", "text": "TOP OFFER" } ] },
    { "name": "bubble", "active": false, "rect": { "anchor": "topRight", "at": [-34, -44], "size": [92, 92] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Emoji", "anchor": "stretch", "margins": [6, 6, 6, 6] } ] } ] }
