{ "name": "offer", "rect": { "size": [252, 312] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "color": "#FFFFFF90", "raycastTarget": false }, { "type": "OfferCard", "button": "ActiveCard/Base" } ],
  "children": [
    { "use": "UI/Kit/Card", "name": "ActiveCard", "anchor": "stretch",
      "change": { "Base": { "components": [ "Button" ] } },
      "content": [
        { "name": "Face", "rect": { "anchor": "top", "at": [0, -104], "size": [164, 164] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#BFE3F2", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
          "children": [ { "use": "UI/AvatarLook", "name": "avatar", "anchor": "stretch" } ] },
        { "use": "UI/Kit/Image", "name": "Ring", "anchor": "top", "at": [0, -104], "size": [172, 172], "sprite": "UI/Sprites/UI/ring" },
        { "use": "UI/Kit/Label", "name": "familyName", "anchor": "stretchBottom", "at": [0, 96], "size": [-24, 40], "fontSize": 25, "style": "GreyText" },
        { "use": "UI/Kit/Label", "name": "price", "anchor": "stretchBottom", "at": [0, 48], "size": [-24, 56], "fontSize": 38 } ] } ] }
