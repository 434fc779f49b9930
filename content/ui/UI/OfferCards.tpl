{ "name": "Cards", "rect": { "size": [1336, 592] },
  "components": [ "OfferGrid", { "type": "Animator", "controller": "UI/OfferCards" } ],
  "children": [
    { "name": "Glory", "active": false, "rect": { "size": [1528, 592] }, "components": [ "CanvasGroup", { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFC23A", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [ { "use": "UI/Kit/RewardGlow", "name": "Triumph", "size": [2200, 2200], "change": { "Wheel": { "color": "#FFF3C4C0" }, "Glow": { "anchor": "center", "size": [1100, 1100], "sprite": "UI/Sprites/UI/glow", "color": "#FFF6D8" } } },
                    { "use": "VFX/UI_Popper", "name": "Burst", "active": false, "at": [250, -8], "components": [ { "type": "ParticleSystem", "bursts": [ { "min": 96, "max": 104 } ], "shape": "Sphere", "shapeSize": [160, 160, 0], "speed": { "min": 900, "max": 2600 }, "gravity": 700, "drag": 2.4 } ] } ] },
    { "name": "place0", "rect": { "at": [-470, 72], "size": [396, 432] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "color": "#FFFFFF90", "raycastTarget": false } ] },
    { "name": "place1", "rect": { "at": [470, 72], "size": [396, 432] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "color": "#FFFFFF90", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Nobody", "at": [0, 0], "size": [220, 220], "sprite": "UI/Sprites/Things/people_2", "color": "#C6B08D40" } ] },
    { "name": "place2", "rect": { "at": [-492, -226] } },
    { "name": "place3", "rect": { "at": [-246, -226] } },
    { "name": "place4", "rect": { "at": [0, -226] } },
    { "name": "place5", "rect": { "at": [246, -226] } },
    { "name": "place6", "rect": { "at": [492, -226] } },
    { "use": "VFX/UI_Fire", "name": "fire", "at": [-530, 72] },
    { "name": "House", "rect": { "size": [0, 0] }, "children": [
      { "use": "UI/Kit/Image", "name": "Frame", "at": [0, 56], "size": [500, 332], "sprite": "UI/Sprites/UI/inset_white", "components": [ { "type": "Image", "keepsAspect": false } ],
        "children": [ { "use": "UI/Kit/Image", "name": "Photo", "anchor": "stretch", "margins": [8, 8, 8, 8], "components": [ "HousePhoto" ] } ] },
      { "use": "UI/Kit/Stars", "name": "HouseRenovationStars", "at": [0, 222], "size": [252, 76], "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ] },
      { "name": "Target", "rect": { "at": [0, -104], "size": [340, 80] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ],
        "children": [
          { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [44, 4], "size": [100, 100], "sprite": "UI/Sprites/Things/target" },
          { "use": "UI/Kit/Label", "name": "targetPrice", "anchor": "stretch", "margins": [100, 4, 24, 4], "fontSize": 52, "style": "WhiteText" } ] } ] },
    { "use": "UI/OfferCard", "name": "offer" } ] }
