{ "name": "Fanfare", "rect": { "anchor": "stretch" },
  "components": [ "CanvasGroup", { "type": "Animator", "controller": "UI/House/Fanfare" }, { "type": "HouseFanfares", "cheers": [ "Rays", "Card/sale/Shine", "Cheer" ], "roof": "Card/Roof" } ],
  "children": [
    { "use": "UI/Kit/Backdrop", "components": [ "CanvasGroup" ] },
    { "use": "UI/Kit/Image", "name": "Rays", "at": [0, 90], "size": [1400, 1400], "sprite": "UI/Sprites/UI/rays", "color": "#FFE08A70" },
    { "name": "Card", "rect": { "size": [860, 620] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream" } ],
      "children": [
        { "use": "UI/Kit/Header", "name": "Roof", "look": "UI/Sprites/UI/header_gold", "change": { "Title": { "name": "titleText", "style": "DarkBrownText", "fontSize": 58 } } },
        { "use": "UI/Kit/Image", "name": "Glow", "anchor": "top", "at": [0, -290], "size": [460, 380], "sprite": "UI/Sprites/UI/glow_gold" },
        { "use": "UI/Kit/Image", "name": "photoFrame", "active": false, "anchor": "top", "at": [0, -284], "size": [500, 330], "sprite": "UI/Sprites/UI/inset_white", "components": [ { "type": "Image", "keepsAspect": false } ] },
        { "use": "UI/Kit/Image", "name": "icon", "anchor": "top", "at": [0, -284], "size": [480, 380] },
        { "name": "doors", "active": false, "rect": { "anchor": "top", "at": [0, -284], "size": [500, 332] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Left", "anchor": "left", "pivot": [0, 0.5], "size": [256, 332], "keepsAspect": false, "sprite": "UI/Sprites/Things/doorleaf" },
            { "use": "UI/Kit/Image", "name": "Right", "anchor": "right", "pivot": [0, 0.5], "size": [256, 332], "scale": [-1, 1, 1], "keepsAspect": false, "sprite": "UI/Sprites/Things/doorleaf" } ] },
        { "name": "sale", "active": false, "rect": { "anchor": "stretch" }, "components": [ "SaleResult" ],
          "children": [
            { "use": "UI/Kit/RewardGlow", "name": "Shine", "anchor": "topLeft", "at": [228, -292], "size": [460, 460] },
            { "name": "Face", "rect": { "anchor": "topLeft", "at": [228, -292], "size": [300, 300] },
              "children": [
                { "name": "Disc", "rect": { "anchor": "stretch" },
                  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#BFE3F2", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
                  "children": [ { "use": "UI/BuyerFaces", "name": "buyers", "anchor": "stretch" } ] },
                { "use": "UI/Kit/Image", "name": "Ring", "anchor": "stretch", "margins": [-6, -6, -6, -6], "sprite": "UI/Sprites/UI/ring" } ] },
            { "use": "UI/Kit/Stars", "name": "stars", "anchor": "topLeft", "at": [616, -172], "scale": 1.25 },
            { "use": "UI/Kit/Image", "name": "Coin", "anchor": "topLeft", "at": [462, -284], "size": [108, 108], "sprite": "UI/Sprites/Misc/icon_capital" },
            { "use": "UI/Kit/Label", "name": "price", "anchor": "topLeft", "at": [672, -284], "size": [304, 112], "align": "MiddleLeft", "fontSize": 78 },
            { "name": "Result", "rect": { "anchor": "topLeft", "at": [616, -398], "size": [416, 104] },
              "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
              "children": [
                { "use": "UI/Kit/Label", "name": "Title", "anchor": "left", "at": [76, 0], "size": [112, 56], "align": "MiddleLeft", "fontSize": 32, "style": "GreyText", "key": "profit_label", "text": "Profit" },
                { "use": "UI/Kit/Label", "name": "profit", "anchor": "right", "at": [-152, 0], "size": [264, 88], "align": "MiddleRight", "fontSize": 64 } ] } ] },
        { "use": "UI/Kit/Label", "name": "bodyText", "anchor": "stretchBottom", "at": [0, 92], "size": [-96, 104], "fontSize": 44 } ] },
    { "name": "Cheer", "rect": { "anchor": "stretch" }, "children": [ { "use": "VFX/UI_Confetti", "name": "Confetti", "at": [0, 40] } ] } ] }
