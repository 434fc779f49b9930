{ "use": "UI/Kit/Avatar", "name": "Seat", "size": [92, 92],
  "children": [
    { "use": "UI/Kit/Image", "name": "Free", "anchor": "bottomRight", "at": [-12, 14], "size": [36, 36], "sprite": "UI/Sprites/UI/disc", "color": "#9B6BD6",
      "children": [ { "use": "UI/Kit/Image", "name": "Plus", "size": [22, 22], "sprite": "UI/Sprites/UI/sign_plus" } ] } ] }
