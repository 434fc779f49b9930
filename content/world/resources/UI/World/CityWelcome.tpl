{ "name": "CityWelcome", "active": false, "rect": { "anchor": "stretch" },
  "components": [ { "type": "Canvas", "sortingOrder": -8 }, { "type": "Animator", "controller": "UI/World/CityWelcome" }, "CityWelcome" ],
  "children": [
    { "name": "Ribbon", "rect": { "at": [0, -370], "size": [1060, 240] },
      "components": [ "CanvasGroup", { "type": "Image", "sprite": "UI/Sprites/UI/ribbon_coral", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "cityName", "anchor": "stretch", "margins": [140, 50, 140, 26], "fontSize": 140, "style": "WhiteText_Outline" } ] } ] }
