{ "use": "UI/FlyingFriendOpenHouseIcon", "name": "FlyingFriendRenovationIcon",
  "change": { "Icon/Picture": { "sprite": "UI/Sprites/HUD/hammer" } } }
