{ "name": "Club", "rect": { "size": [960, 452] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Room", "anchor": "stretch", "sprite": "UI/Sprites/Scenes/club", "keepsAspect": false },
    { "use": "UI/Menu/Guild/FreeSeat", "anchor": "bottom", "at": [-360, 76] }, { "use": "UI/Menu/Guild/FreeSeat", "anchor": "bottom", "at": [-120, 76] },
    { "use": "UI/Menu/Guild/FreeSeat", "anchor": "bottom", "at": [120, 76] }, { "use": "UI/Menu/Guild/FreeSeat", "anchor": "bottom", "at": [360, 76] },
    { "use": "UI/Menu/Guild/Seat", "name": "seat0", "anchor": [0, 0, 0.25, 1], "front": "UI/Sprites/Scenes/club_seat_0" },
    { "use": "UI/Menu/Guild/Seat", "name": "seat1", "anchor": [0.25, 0, 0.5, 1], "front": "UI/Sprites/Scenes/club_seat_1" },
    { "use": "UI/Menu/Guild/Seat", "name": "seat2", "anchor": [0.5, 0, 0.75, 1], "front": "UI/Sprites/Scenes/club_seat_2" },
    { "use": "UI/Menu/Guild/Seat", "name": "seat3", "anchor": [0.75, 0, 1, 1], "front": "UI/Sprites/Scenes/club_seat_3" },
    { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "keepsAspect": false } ] }
