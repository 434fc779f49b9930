{ "name": "Seat", "rect": { "size": [132, 132] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#FFFFFF", "raycastTarget": false } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Chair", "at": [0, 4], "size": [104, 104], "sprite": "UI/Sprites/Things/armchair" },
    { "use": "UI/Kit/Image", "name": "Free", "anchor": "bottomRight", "at": [-18, 20], "size": [48, 48], "sprite": "UI/Sprites/UI/disc", "color": "#9B6BD6",
      "children": [ { "use": "UI/Kit/Image", "name": "Plus", "size": [30, 30], "sprite": "UI/Sprites/UI/sign_plus" } ] } ] }
