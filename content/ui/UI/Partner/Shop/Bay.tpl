{ "name": "Bay", "turn": [0, 180, 0],
  "components": [ { "type": "Renderer", "mesh": "art/shop_bay", "materials": [ "art/palette", "art/shop_lamp" ], "castsShadow": false } ],
  "children": [ { "name": "Gallery", "components": [ { "type": "Renderer", "mesh": "art/shop_gallery", "materials": [ "art/palette" ] } ] } ] }
