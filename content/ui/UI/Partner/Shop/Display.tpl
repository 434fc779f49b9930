{ "name": "Display", "tag": "RavurerInteriorPropBox", "layer": "RavurerInteriorProp",
  "components": [ "RavurerLandmarkInteriorDisplayBoxUI", { "type": "BoxCollider", "center": [0, 1.4, 0], "size": [3.2, 2.8, 3.2] } ],
  "children": [
    { "name": "Plinth", "components": [ { "type": "Renderer", "mesh": "art/shop_plinth", "materials": [ "art/palette" ] } ] },
    { "name": "furnitureOnly0", "components": [ { "type": "Renderer", "mesh": "art/shop_plinth_wood", "materials": [ "art/palette" ] } ] },
    { "name": "decorOnly0", "active": false, "components": [ { "type": "Renderer", "mesh": "art/shop_plinth_lawn", "materials": [ "art/palette" ] } ] },
    { "name": "Lamp", "components": [ { "type": "Renderer", "mesh": "art/shop_lamp", "materials": [ "art/palette", "art/shop_lamp", "art/shop_glow" ], "castsShadow": false } ] },
    { "name": "light", "active": false, "components": [ { "type": "Renderer", "mesh": "art/shop_beam", "materials": [ "art/shop_glow" ], "castsShadow": false } ] },
    { "name": "PropParent", "at": [0, 0.34, 0], "turn": [0, 180, 0] } ] }
