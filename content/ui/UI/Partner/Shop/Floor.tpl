{ "name": "Floor", "turn": [0, 180, 0], "components": [ { "type": "Renderer", "mesh": "art/shop_floor", "materials": [ "art/shop_planks" ], "castsShadow": false } ] }
