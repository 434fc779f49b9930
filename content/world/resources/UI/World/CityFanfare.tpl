{ "name": "CityFanfare", "rect": { "anchor": "stretch" },
  "components": [
    "CanvasGroup",
    { "type": "Image", "color": "#2E2118B0" }, "Veil",
    { "type": "Animator", "controller": "UI/World/CityFanfare", "unscaled": true },
    { "type": "CityFanfare", "button": "Go", "animator": "." } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Rays", "at": [0, 60], "size": [1500, 1500], "sprite": "UI/Sprites/UI/rays" },
    { "use": "UI/Kit/Image", "name": "Postcard", "at": [0, 96], "size": [1152, 720] },
    { "name": "City", "rect": { "at": [0, -184], "size": [920, 182] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ribbon_coral", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "Name", "anchor": "stretch", "margins": [120, 44, 120, 16], "fontSize": 64, "style": "WhiteText_Outline" } ] },
    { "use": "UI/Kit/Button", "name": "Go", "at": [0, -396], "size": [360, 110], "label": "Let's go!", "key": "city_fanfare_button" } ],
  "exposes": { "postcard": "Postcard:Image.sprite", "city": "City/Name:text", "cityKey": "City/Name:key" } }
