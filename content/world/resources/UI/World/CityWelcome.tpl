{ "name": "CityWelcome", "active": false, "rect": { "anchor": "stretch" },
  "components": [ { "type": "Canvas", "sortingOrder": -8 }, { "type": "Animator", "controller": "UI/World/CityWelcome" }, "CityWelcome" ],
  "children": [
    { "name": "Ribbon", "rect": { "at": [0, 400], "size": [1080, 214] },
      "components": [ "CanvasGroup", { "type": "Image", "sprite": "UI/Sprites/UI/ribbon_coral", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "cityName", "anchor": "stretch", "margins": [150, 54, 150, 22], "fontSize": 88, "style": "WhiteText_Outline" } ] } ] }
