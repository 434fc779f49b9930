{ "name": "Bay", "turn": [0, 180, 0],
  "components": [ { "type": "Renderer", "mesh": "art/shop_bay", "materials": [ "art/palette", "art/soft_shadow", "art/shop_lamp", "art/shop_glow" ], "castsShadow": false } ],
  "children": [
    { "name": "Goods", "components": [ { "type": "Renderer", "mesh": "art/shop_goods", "materials": [ "art/palette" ], "castsShadow": false } ] },
    { "name": "Shelf", "components": [ { "type": "Renderer", "mesh": "art/shop_shelf_0", "materials": [ "art/palette" ], "castsShadow": false } ] },
    { "name": "Shade", "components": [ { "type": "Renderer", "mesh": "art/shop_shade", "materials": [ "art/palette" ] } ] },
    { "name": "Gallery", "components": [ { "type": "Renderer", "mesh": "art/shop_gallery", "materials": [ "art/palette", "art/soft_shadow" ], "castsShadow": false } ],
      "children": [
        { "name": "Niche", "at": [0, 4.7, 0], "components": [ { "type": "Renderer", "mesh": "art/shop_niche", "materials": [ "art/palette", "art/soft_shadow" ], "castsShadow": false } ] },
        { "name": "Balustrade", "at": [0, 4.7, 7.2], "components": [ { "type": "Renderer", "mesh": "art/shop_balustrade", "materials": [ "art/palette", "art/soft_shadow", "art/shop_lamp" ], "castsShadow": false } ] },
        { "use": "UI/Partner/Shop/Floor", "at": [0, 4.71, 0], "turn": [0, 0, 0] },
        { "name": "Shelf", "at": [0, 4.7, 0], "components": [ { "type": "Renderer", "mesh": "art/shop_shelf_1", "materials": [ "art/palette" ], "castsShadow": false } ] } ] } ],
  "exposes": { "shelf": "Shelf:Renderer.mesh", "upperShelf": "Gallery/Shelf:Renderer.mesh" } }
