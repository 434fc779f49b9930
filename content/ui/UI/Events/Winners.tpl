{ "name": "Winners", "rect": { "size": [496, 273] },
  "components": [ "EventWinners" ],
  "children": [
    { "use": "UI/Events/Winner", "name": "winners1", "anchor": "bottom", "at": [-158, 172], "size": [168, 168] },
    { "use": "UI/Events/Winner", "name": "winners2", "anchor": "bottom", "at": [158, 132], "size": [168, 168] },
    { "use": "UI/Events/Winner", "name": "winners0", "anchor": "bottom", "at": [0, 240], "size": [188, 188] },
    { "use": "UI/Events/Podium", "anchor": "stretch", "change": { "Streamer0": { "active": false }, "Streamer1": { "active": false } } } ] }
