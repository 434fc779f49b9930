{ "name": "CityWelcome", "active": false, "rect": { "anchor": "stretch" },
  "components": [ { "type": "Canvas", "sortingOrder": -8 }, { "type": "Animator", "controller": "UI/World/CityWelcome" }, "CityWelcome" ],
  "children": [
    { "name": "Ribbon", "rect": { "at": [0, -436], "size": [820, 180] },
      "components": [ "CanvasGroup", { "type": "Image", "sprite": "UI/Sprites/UI/ribbon_coral", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "cityName", "anchor": "stretch", "margins": [110, 52, 110, 18], "fontSize": 96, "style": "WhiteText_Outline" } ] } ] }
