{ "name": "Fanfare", "rect": { "anchor": "stretch" },
  "components": [ "CanvasGroup", { "type": "Animator", "controller": "UI/House/Fanfare" }, { "type": "HouseFanfares", "cheers": [ "Rays", "Card/sale/Shine", "Cheer" ], "roof": "Card/Roof" } ],
  "children": [
    { "use": "UI/Kit/Backdrop", "components": [ "CanvasGroup" ] },
    { "use": "UI/Kit/Image", "name": "Dusk", "anchor": "stretch", "keepsAspect": false, "sprite": "UI/Sprites/UI/vignette" },
    { "use": "UI/Kit/Image", "name": "Rays", "at": [0, 90], "size": [1400, 1400], "sprite": "UI/Sprites/UI/rays", "color": "#FFF2C8A0" },
    { "name": "Cheer", "rect": { "anchor": "stretch" }, "components": [ "CanvasGroup" ], "children": [ { "name": "Poppers", "active": false, "rect": { "anchor": "stretch" }, "children": [
      { "use": "VFX/UI_Popper", "name": "Left", "at": [-400, -300] }, { "use": "VFX/UI_Popper", "name": "Right", "at": [400, -300] } ] } ] },
    { "name": "Card", "rect": { "at": [0, -36], "size": [1120, 868] },
      "components": [ "CanvasGroup", { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream" } ],
      "children": [
        { "use": "UI/Kit/Header", "name": "Roof", "look": "UI/Sprites/UI/header_gold", "change": { "Title": { "name": "titleText", "style": "DarkBrownText", "fontSize": 62 } } },
        { "use": "UI/Kit/Image", "name": "photoFrame", "anchor": "top", "at": [0, -436], "size": [1040, 640], "sprite": "UI/Sprites/UI/inset_white", "components": [ { "type": "Image", "keepsAspect": false } ],
          "children": [ { "name": "View", "rect": { "anchor": "stretch", "margins": [10, 10, 10, 10] }, "components": [ "Mask" ],
            "children": [ { "use": "UI/Kit/Image", "name": "Photo", "anchor": "stretch", "margins": [0, -20, 0, -20], "components": [ "HousePhoto" ] } ] } ] },
        { "use": "UI/Kit/Image", "name": "icon", "anchor": "top", "pivot": [0.78, 0.88], "at": [500, -140], "size": [240, 240] },
        { "name": "doors", "active": false, "rect": { "anchor": "top", "at": [0, -436], "size": [1040, 640] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Left", "anchor": "left", "pivot": [0, 0.5], "size": [534, 640], "keepsAspect": false, "sprite": "UI/Sprites/Things/doorleaf" },
            { "use": "UI/Kit/Image", "name": "Right", "anchor": "right", "pivot": [0, 0.5], "size": [534, 640], "scale": [-1, 1, 1], "keepsAspect": false, "sprite": "UI/Sprites/Things/doorleaf",
              "children": [ { "use": "UI/Kit/Image", "name": "Lock", "anchor": "right", "at": [-58, -122], "size": [104, 104], "sprite": "UI/Sprites/UI/disc", "color": "#FFCB3D",
                "children": [
                  { "use": "UI/Kit/Image", "name": "Hole", "at": [0, 6], "size": [50, 50], "sprite": "UI/Sprites/UI/disc", "color": "#4A3728" },
                  { "use": "UI/Kit/Image", "name": "Slot", "at": [0, -18], "size": [22, 38], "sprite": "UI/Sprites/UI/plain_small", "keepsAspect": false, "color": "#4A3728" } ] } ] } ] },
        { "use": "UI/Kit/Image", "name": "Key", "active": false, "anchor": "top", "pivot": [0.32, 0.31], "at": [44, -556], "size": [400, 400], "sprite": "UI/Sprites/Things/key", "components": [ { "type": "Image", "fill": "Vertical", "fillsBackwards": true } ] },
        { "name": "sale", "active": false, "rect": { "anchor": "stretch" }, "components": [ "SaleResult" ],
          "children": [
            { "use": "UI/Kit/RewardGlow", "name": "Shine", "anchor": "topRight", "at": [-196, -330], "size": [380, 380] },
            { "name": "Frame", "rect": { "anchor": "topLeft", "at": [436, -376], "size": [800, 524] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
              "children": [ { "use": "UI/Kit/Image", "name": "Photo", "anchor": "stretch", "margins": [10, 10, 10, 10], "components": [ "HousePhoto" ] } ] },
            { "use": "VFX/UI_Coins", "name": "Coins", "active": false, "anchor": "topLeft", "at": [436, -300], "turn": -41 },
            { "name": "Face", "rect": { "anchor": "topLeft", "pivot": [0, 0], "at": [40, -762], "size": [340, 316] },
              "children": [
                { "name": "Cut", "rect": { "anchor": "stretch" }, "components": [ "Mask" ], "children": [ { "use": "UI/BuyerFaces", "name": "buyers", "at": [0, -10], "size": [316, 316] } ] },
                { "use": "UI/Kit/Image", "name": "Key", "anchor": "bottomRight", "at": [0, 54], "size": [124, 124], "sprite": "UI/Sprites/Things/key" } ] },
            { "use": "UI/Kit/Stars", "name": "stars", "anchor": "topRight", "at": [-196, -160], "scale": 1.25 },
            { "use": "UI/Kit/Image", "name": "Coin", "anchor": "topRight", "at": [-196, -284], "size": [152, 152], "sprite": "UI/Sprites/Misc/icon_capital" },
            { "use": "UI/Kit/Label", "name": "price", "anchor": "topRight", "at": [-196, -408], "size": [352, 112], "fontSize": 84 },
            { "name": "Result", "rect": { "anchor": "topRight", "at": [-196, -548], "size": [336, 132] },
              "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
              "children": [
                { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "at": [0, -30], "size": [-32, 40], "fontSize": 30, "style": "GreyText", "key": "profit_label", "text": "Profit" },
                { "use": "UI/Kit/Label", "name": "profit", "anchor": "stretchBottom", "at": [0, 48], "size": [-48, 80], "fontSize": 64 } ] } ] },
        { "use": "UI/Kit/Label", "name": "bodyText", "anchor": "stretchBottom", "at": [0, 66], "size": [-96, 88], "fontSize": 52 } ] } ] }
