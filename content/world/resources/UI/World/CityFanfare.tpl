{ "name": "CityFanfare", "rect": { "anchor": "stretch" },
  "components": [
    "CanvasGroup",
    { "type": "Image", "color": "#FFC94C" }, "Veil",
    { "type": "Animator", "controller": "UI/World/CityFanfare", "unscaled": true },
    { "type": "CityFanfare", "button": "Go", "animator": "." } ],
  "children": [
    { "use": "UI/Kit/RewardGlow", "name": "Rays", "at": [0, 96], "size": [2700, 2700], "change": { "Wheel": { "color": "#FFF4C8D0" }, "Glow": { "anchor": "center", "size": [2100, 1500], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#FFFBE8F0" } } },
    { "name": "Poppers", "active": false, "rect": { "anchor": "stretch" }, "children": [
      { "use": "VFX/UI_Cannon", "name": "Left", "at": [-560, -240], "turn": 18 }, { "use": "VFX/UI_Cannon", "name": "Right", "at": [560, -240], "turn": -18 },
      { "use": "VFX/UI_Confetti", "name": "LeftRain", "at": [-780, 60], "components": [ { "type": "ParticleSystem", "loops": true, "rate": 8, "size": { "min": 24, "max": 46 }, "bursts": [], "shapeSize": [320, 60, 0], "speed": { "min": 20, "max": 120 }, "gravity": 260, "life": { "min": 4, "max": 5 } } ] },
      { "use": "VFX/UI_Confetti", "name": "RightRain", "at": [780, 60], "components": [ { "type": "ParticleSystem", "loops": true, "rate": 8, "size": { "min": 24, "max": 46 }, "bursts": [], "shapeSize": [320, 60, 0], "speed": { "min": 20, "max": 120 }, "gravity": 260, "life": { "min": 4, "max": 5 } } ] } ] },
    { "use": "UI/Kit/Image", "name": "Flash", "at": [0, 96], "size": [1900, 1300], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow" },
    { "name": "Card", "rect": { "at": [0, 96], "size": [1152, 720] }, "children": [
      { "use": "UI/Kit/Image", "name": "Shadow", "anchor": "stretch", "margins": [-34, -58, -34, -14], "keepsAspect": false, "sprite": "UI/Sprites/UI/shadow", "color": "#FFFFFF90" },
      { "use": "UI/Kit/Image", "name": "Postcard", "anchor": "stretch" } ] },
    { "name": "City", "rect": { "at": [0, -184], "size": [920, 182] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ribbon_coral", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "Name", "anchor": "stretch", "margins": [120, 44, 120, 16], "fontSize": 64, "style": "WhiteText_Outline" } ] },
    { "use": "UI/Kit/Button", "name": "Go", "at": [0, -396], "size": [360, 110], "label": "Let's go!", "key": "city_fanfare_button" } ],
  "exposes": { "postcard": "Card/Postcard:Image.sprite", "city": "City/Name:text", "cityKey": "City/Name:key" } }
