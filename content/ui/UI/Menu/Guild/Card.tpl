{ "name": "guildCard", "rect": { "size": [640, 400] },
  "components": [ "GuildCard" ],
  "children": [
    { "name": "Window", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 236] }, "children": [ { "use": "UI/Kit/WindowSill" } ] },
    { "use": "UI/Kit/Image", "name": "Shade", "anchor": "top", "at": [0, -216], "size": [220, 36], "sprite": "UI/Sprites/UI/glow", "color": "#4A372880", "keepsAspect": false },
    { "use": "UI/Kit/Image", "name": "insigniaImage", "anchor": "top", "at": [0, -116], "size": [216, 216] },
    { "use": "UI/Kit/Image", "name": "regionImage", "anchor": "topRight", "at": [-64, -48], "size": [84, 56] },
    { "use": "UI/Kit/RichLabel", "name": "nameText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [-86, -242], "size": [-188, 60], "fontSize": 48 },
    { "name": "People", "rect": { "anchor": "topRight", "at": [-84, -272], "size": [168, 56] },
      "children": [
        { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [28, 0], "size": [56, 56], "sprite": "UI/Sprites/Things/people_2" },
        { "use": "UI/Kit/Label", "name": "membersText", "anchor": "stretch", "margins": [64, 4, 0, 4], "fontSize": 36, "align": "MiddleLeft" } ] },
    { "use": "UI/Kit/Label", "name": "statusText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -300], "size": [-16, 42], "fontSize": 30, "align": "MiddleLeft" },
    { "use": "UI/Kit/Image", "name": "CityIcon", "anchor": "topLeft", "at": [28, -366], "size": [48, 48], "sprite": "UI/Sprites/HUD/home" },
    { "use": "UI/Kit/Label", "name": "requiredCityText", "anchor": [0, 1, 0.5, 1], "pivot": [0.5, 1], "at": [26, -344], "size": [-68, 44], "fontSize": 30, "align": "MiddleLeft" },
    { "use": "UI/Kit/Image", "name": "StandingIcon", "anchor": "top", "at": [28, -366], "size": [48, 48], "sprite": "UI/Sprites/Voting/icon_clout" },
    { "use": "UI/Kit/Label", "name": "requiredStandingText", "anchor": [0.5, 1, 1, 1], "pivot": [0.5, 1], "at": [26, -344], "size": [-68, 44], "fontSize": 30, "align": "MiddleLeft" } ] }
