{ "name": "Winners", "rect": { "size": [496, 273] },
  "components": [ "EventWinners" ],
  "children": [
    { "use": "UI/Events/Podium", "anchor": "stretch", "change": { "Streamer0": { "active": false }, "Streamer1": { "active": false } } },
    { "use": "UI/Events/Winner", "name": "winners0", "anchor": "bottom", "at": [0, 236], "body": "UI/Sprites/Scenes/winner_0" },
    { "use": "UI/Events/Winner", "name": "winners1", "anchor": "bottom", "at": [-158, 168], "body": "UI/Sprites/Scenes/winner_1" },
    { "use": "UI/Events/Winner", "name": "winners2", "anchor": "bottom", "at": [158, 128], "body": "UI/Sprites/Scenes/winner_2" } ] }
