{ "use": "UI/Partner/Shop/Bay", "name": "SunnyBay", "upperShelf": "art/shop_shelf_0",
  "components": [ { "type": "Renderer", "mesh": "art/shop_bay_window", "materials": [ "art/palette", "art/shop_view", "art/soft_shadow", "art/shop_lamp", "art/shop_glow" ] } ],
  "change": { "Shelf": { "components": [ { "type": "Renderer", "mesh": "art/shop_sunlight", "materials": [ "art/shop_glow", "art/sunlight" ] } ] } } }
