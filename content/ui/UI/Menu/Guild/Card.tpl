{ "name": "guildCard", "rect": { "size": [640, 400] },
  "components": [ "GuildCard", { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "insigniaImage", "anchor": "topLeft", "at": [124, -124], "size": [200, 200] },
    { "use": "UI/Kit/RichLabel", "name": "nameText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [108, -24], "size": [-256, 68], "fontSize": 48 },
    { "use": "UI/Kit/Label", "name": "statusText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [108, -96], "size": [-256, 48], "fontSize": 34, "align": "MiddleLeft" },
    { "name": "People", "rect": { "anchor": "topLeft", "at": [336, -180], "size": [200, 64] },
      "children": [
        { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [28, 0], "size": [56, 56], "sprite": "UI/Sprites/Things/people_2" },
        { "use": "UI/Kit/Label", "name": "membersText", "anchor": "stretch", "margins": [68, 4, 0, 4], "fontSize": 36, "align": "MiddleLeft" } ] },
    { "use": "UI/Kit/Image", "name": "regionImage", "anchor": "topRight", "at": [-80, -180], "size": [96, 64] },
    { "use": "UI/Kit/Image", "name": "CityIcon", "anchor": "topLeft", "at": [52, -268], "size": [60, 60], "sprite": "UI/Sprites/HUD/home" },
    { "use": "UI/Kit/Label", "name": "requiredCityText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [36, -244], "size": [-120, 48], "fontSize": 34, "align": "MiddleLeft" },
    { "use": "UI/Kit/Image", "name": "StandingIcon", "anchor": "topLeft", "at": [52, -336], "size": [60, 60], "sprite": "UI/Sprites/Voting/icon_clout" },
    { "use": "UI/Kit/Label", "name": "requiredStandingText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [36, -312], "size": [-120, 48], "fontSize": 34, "align": "MiddleLeft" } ] }
