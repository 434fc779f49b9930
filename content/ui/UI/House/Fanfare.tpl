{ "name": "Fanfare", "rect": { "anchor": "stretch" },
  "components": [ "CanvasGroup", { "type": "Animator", "controller": "UI/House/Fanfare" }, { "type": "HouseFanfares", "cheers": [ "Cheer" ], "roof": "Card/Roof" } ],
  "children": [
    { "use": "UI/Kit/Backdrop", "name": "Calm", "components": [ { "type": "Image", "color": "#00000000" }, { "type": "Veil", "blurs": false } ] },
    { "use": "UI/Kit/Backdrop", "active": false, "components": [ "CanvasGroup" ] },
    { "use": "UI/Kit/Image", "name": "Dusk", "anchor": "stretch", "keepsAspect": false, "sprite": "UI/Sprites/UI/spotlight" },
    { "use": "UI/Kit/Image", "name": "Rays", "at": [0, 90], "size": [1400, 1400], "sprite": "UI/Sprites/UI/rays", "color": "#FFF2C8A0" },
    { "name": "doors", "active": false, "rect": { "anchor": "stretch" }, "components": [ "CanvasGroup" ],
      "children": [
        { "name": "Left", "rect": { "anchor": [0, 0, 0.5, 1], "pivot": [0, 0.5] }, "children": [
          { "use": "UI/Kit/Image", "name": "Leaf", "anchor": "stretch", "keepsAspect": false, "sprite": "UI/Sprites/Things/doorleaf" } ] },
        { "name": "Right", "rect": { "anchor": [0.5, 0, 1, 1], "pivot": [1, 0.5] }, "children": [
          { "use": "UI/Kit/Image", "name": "Leaf", "anchor": "stretch", "scale": [-1, 1, 1], "keepsAspect": false, "sprite": "UI/Sprites/Things/doorleaf" },
          { "use": "UI/Kit/Image", "name": "Lock", "anchor": "left", "at": [100, -150], "size": [150, 150], "sprite": "UI/Sprites/UI/disc", "color": "#FFCB3D",
            "children": [
              { "use": "UI/Kit/Image", "name": "Hole", "at": [0, 8], "size": [72, 72], "sprite": "UI/Sprites/UI/disc", "color": "#4A3728" },
              { "use": "UI/Kit/Image", "name": "Slot", "at": [0, -26], "size": [32, 54], "sprite": "UI/Sprites/UI/plain_small", "keepsAspect": false, "color": "#4A3728" } ] } ] } ] },
    { "use": "UI/Kit/Image", "name": "Gap", "active": false, "size": [100, 1500], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow_gold" },
    { "name": "Cheer", "rect": { "anchor": "stretch" }, "components": [ "CanvasGroup" ], "children": [
      { "use": "UI/Kit/Image", "name": "Sunrays", "active": false, "at": [0, 346], "size": [1500, 1500], "sprite": "UI/Sprites/UI/rays", "color": "#FFF3C8" },
      { "use": "UI/Kit/RewardGlow", "name": "Shine", "active": false, "at": [0, 346], "size": [500, 500] },
      { "name": "Poppers", "active": false, "rect": { "anchor": "stretch" }, "children": [
        { "use": "VFX/UI_Cannon", "name": "Left", "turn": 8, "at": [-800, -300] }, { "use": "VFX/UI_Cannon", "name": "Right", "turn": -8, "at": [800, -300] } ] } ] },
    { "name": "Card", "rect": { "at": [0, -36], "size": [1120, 868] },
      "components": [ "CanvasGroup", { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream" } ],
      "children": [
        { "use": "UI/Kit/Sunburst", "name": "Gala", "active": false, "anchor": "stretch", "margins": [16, 40, 16, 22], "color": "#1459B4",
          "change": { "Light": { "anchor": "center", "at": [0, -28] }, "Light/Rays": { "color": "#8FD2FFC0" }, "Light/Glow": { "color": "#8FD8FFB0" } } },
        { "use": "UI/Kit/Header", "name": "Roof", "look": "UI/Sprites/UI/header_gold", "change": { "Title": { "name": "titleText", "style": "DarkBrownText", "fontSize": 62 } } },
        { "use": "UI/Kit/Image", "name": "Photo", "anchor": "top", "at": [0, -436], "size": [1040, 640], "sprite": "UI/Sprites/UI/inset_white", "components": [ { "type": "Image", "keepsAspect": false } ],
          "children": [ { "name": "View", "rect": { "anchor": "stretch", "margins": [10, 10, 10, 10] }, "components": [ "Mask" ],
            "children": [ { "use": "UI/Kit/Image", "name": "House", "anchor": "stretch", "margins": [0, -20, 0, -20], "components": [ "HousePhoto" ] } ] } ] },
        { "name": "Auction", "active": false, "rect": { "anchor": "top", "at": [0, -441], "size": [1528, 650] }, "components": [ "Mask" ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Garden", "at": [-40, 44], "size": [1740, 780], "components": [ { "type": "Image", "overflows": true }, "HouseGardenView" ] },
            { "use": "UI/Kit/Image", "name": "Dusk", "anchor": "stretch", "keepsAspect": false, "sprite": "UI/Sprites/UI/spotlight" },
            { "name": "Auctioneer", "rect": { "anchor": "bottom", "pivot": [0.5, 0], "at": [0, -60], "size": [560, 560] },
              "children": [
                { "use": "UI/Kit/Image", "name": "Calls", "anchor": "stretch", "pivot": [0.5, 0], "components": [ { "type": "LargePicture", "picture": "moment_auctioneer" } ] },
                { "use": "UI/Kit/Image", "name": "Strikes", "anchor": "stretch", "pivot": [0.5, 0], "components": [ { "type": "LargePicture", "picture": "moment_sold" } ] } ] },
            { "name": "Bid1", "rect": { "anchor": "bottom", "pivot": [0.5, 0], "at": [506, 0], "size": [440, 440] }, "children": [
              { "use": "UI/Kit/Image", "name": "Board", "anchor": "bottom", "at": [0, 400], "size": [440, 180], "sprite": "UI/Sprites/UI/sign", "keepsAspect": false,
                "children": [ { "use": "UI/Kit/Label", "name": "prices1", "anchor": "stretch", "margins": [44, 36, 44, 12], "fontSize": 80, "style": "GreenText" } ] },
              { "use": "UI/Bidder", "name": "bidders1", "anchor": "stretch", "active": false } ] },
            { "name": "Bid0", "rect": { "anchor": "bottom", "pivot": [0.5, 0], "at": [-506, 0], "size": [440, 440] }, "children": [
              { "use": "VFX/UI_Fire", "name": "Fire", "active": true, "anchor": "bottom", "at": [0, 400] },
              { "use": "UI/Kit/Image", "name": "Board", "anchor": "bottom", "at": [0, 400], "size": [440, 180], "sprite": "UI/Sprites/UI/sign", "keepsAspect": false,
                "children": [ { "use": "UI/Kit/Label", "name": "prices0", "anchor": "stretch", "margins": [44, 36, 44, 12], "fontSize": 80, "style": "GreenText" } ] },
              { "use": "UI/Bidder", "name": "bidders0", "anchor": "stretch", "scale": [-1, 1, 1], "active": false } ] } ] },
        { "use": "UI/Kit/Image", "name": "icon", "anchor": "top", "pivot": [0.78, 0.88], "at": [500, -140], "size": [240, 240] },
        { "use": "UI/Kit/Label", "name": "bodyText", "anchor": "stretchBottom", "at": [0, 66], "size": [-96, 88], "fontSize": 52 } ] },
    { "use": "VFX/UI_Fountain_Capital", "name": "coins", "active": false, "anchor": "center", "at": [-500, 262], "turn": 76,
      "components": [ { "type": "ParticleSystem", "duration": 1.3, "rate": 15, "bursts": [], "angle": 8, "shapeSize": [50, 24, 0], "life": { "min": 0.74, "max": 0.9 }, "speed": { "min": 1020, "max": 1340 }, "size": { "min": 76, "max": 124 }, "spin": { "min": -200, "max": 200 }, "tumble": { "min": 0, "max": 240 } } ] },
    { "name": "sale", "active": false, "rect": { "anchor": "stretch" }, "components": [ "CanvasGroup", "SaleResult" ],
      "children": [
        { "name": "Plate", "rect": { "at": [0, 494], "size": [900, 270], "pivot": [0.5, 1] }, "scale": 0.84,
          "children": [
            { "use": "UI/Kit/Label", "name": "price", "anchor": "top", "at": [-210, -156], "size": [480, 120], "fontSize": 108, "style": "GuildLeagueFanfare" },
            { "use": "UI/Kit/Stars", "name": "stars", "anchor": "top", "at": [260, -154], "scale": 1.25 },
            { "name": "Result", "rect": { "anchor": "top", "at": [424, -160], "size": [680, 140] },
              "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFF8E9", "raycastTarget": false } ],
              "children": [
                { "use": "UI/Kit/Label", "name": "Title", "anchor": [0.03, 0, 0.32, 1], "align": "MiddleRight", "fontSize": 46, "style": "GreyText", "key": "profit_label", "text": "Profit" },
                { "use": "UI/Kit/Label", "name": "profit", "anchor": [0.35, 0, 0.98, 1], "pivot": [0, 0.5], "align": "MiddleLeft", "fontSize": 108 } ] } ] },
        { "name": "comfort", "active": false, "rect": { "anchor": "bottomRight", "at": [-370, 90], "size": [640, 128] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [32, 14, 32, 14], "fontSize": 36, "key": "houseSoldLoss_body", "text": "No profit this time. The next house will do better!" } ] },
        { "name": "Purse", "rect": { "anchor": "bottomLeft", "at": [290, 58], "size": [330, 330], "pivot": [0.5, 0.1] },
          "children": [ { "use": "UI/Kit/Image", "name": "Shade", "anchor": "bottom", "at": [4, 30], "size": [390, 96], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#33251AE0" },
                        { "use": "UI/Kit/Image", "name": "sack", "anchor": "stretch", "pivot": [0.5, 0.1], "sprite": "UI/Sprites/Misc/icon_capital", "components": [ { "type": "Squash", "swells": 0.006 } ] } ] },
        { "name": "hand", "rect": { "size": [1, 1] }, "children": [
          { "use": "UI/Kit/Image", "name": "Key", "size": [210, 210], "sprite": "UI/Sprites/Things/key" } ] } ] },
    { "name": "door", "rect": { "size": [1, 1] }, "children": [
      { "use": "UI/Kit/Image", "name": "Flash", "size": [900, 900], "scale": 0, "sprite": "UI/Sprites/UI/glow_gold" },
      { "name": "Love", "active": false, "components": [ "UIParticleSystem",
        { "type": "ParticleSystem", "duration": 0.5, "rate": 14, "bursts": [ { "min": 7, "max": 8 } ], "shape": "Cone", "angle": 42, "shapeSize": [50, 30, 0], "life": { "min": 1.1, "max": 1.7 }, "speed": { "min": 260, "max": 760 }, "gravity": 160, "drag": 1.4,
          "size": { "min": 46, "max": 96 }, "spin": { "min": -40, "max": 40 }, "sizeOverLife": [[0, 0.2], [0.2, 1, "Out"], [0.75, 1], [1, 0, "In"]], "sprite": "UI/Sprites/Store Icons/icon_heart" } ] },
      { "use": "UI/Kit/Image", "name": "Key", "active": false, "pivot": [0.32, 0.31], "at": [100, -150], "size": [620, 620], "sprite": "UI/Sprites/Things/key", "components": [ { "type": "Image", "fill": "Vertical", "fillsBackwards": true } ] } ] } ] }
