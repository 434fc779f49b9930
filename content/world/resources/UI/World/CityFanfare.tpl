{ "name": "CityFanfare", "rect": { "anchor": "stretch" },
  "components": [
    "CanvasGroup",
    { "type": "Image", "color": "#82D4FE" }, "Veil",
    { "type": "Animator", "controller": "UI/World/CityFanfare", "unscaled": true },
    { "type": "CityFanfare", "button": "Go", "animator": "." } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Hills", "at": [0, 96], "size": [3600, 1080], "components": [ { "type": "LargePicture", "picture": "moment_hills" } ] },
    { "use": "UI/Kit/RewardGlow", "name": "Rays", "at": [50, 200], "size": [2300, 2300], "change": { "Wheel": { "color": "#FFF4C8C0" }, "Glow": { "anchor": "center", "size": [1700, 1300], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#FFFBE8E0" } } },
    { "use": "UI/Kit/Image", "name": "Flash", "at": [50, 200], "size": [1900, 1300], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow" },
    { "use": "UI/Kit/Image", "name": "Sight", "pivot": [0.5, 0], "at": [60, -276], "size": [1440, 1000], "components": [ "LargePicture" ] },
    { "name": "Road", "rect": { "at": [0, -592], "size": [6000, 625] },
      "children": [
        { "use": "UI/World/RoadPiece", "at": [-2500, 0] }, { "use": "UI/World/RoadPiece", "at": [-1500, 0] }, { "use": "UI/World/RoadPiece", "at": [-500, 0] }, { "use": "UI/World/RoadPiece", "at": [500, 0] }, { "use": "UI/World/RoadPiece", "at": [1500, 0] }, { "use": "UI/World/RoadPiece", "at": [2500, 0] } ] },
    { "name": "Poppers", "active": false, "rect": { "anchor": "stretch" }, "children": [
      { "use": "VFX/UI_Cannon", "name": "Left", "at": [-560, -240], "turn": 18 }, { "use": "VFX/UI_Cannon", "name": "Right", "at": [560, -240], "turn": -18 },
      { "use": "VFX/UI_Confetti", "name": "LeftRain", "at": [-780, 60], "components": [ { "type": "ParticleSystem", "loops": true, "rate": 8, "size": { "min": 24, "max": 46 }, "bursts": [], "shapeSize": [320, 60, 0], "speed": { "min": 20, "max": 120 }, "gravity": 260, "life": { "min": 4, "max": 5 } } ] },
      { "use": "VFX/UI_Confetti", "name": "RightRain", "at": [780, 60], "components": [ { "type": "ParticleSystem", "loops": true, "rate": 8, "size": { "min": 24, "max": 46 }, "bursts": [], "shapeSize": [320, 60, 0], "speed": { "min": 20, "max": 120 }, "gravity": 260, "life": { "min": 4, "max": 5 } } ] } ] },
    { "name": "Van", "rect": { "at": [-630, -214], "size": [720, 480] }, "children": [ { "name": "Car", "rect": { "anchor": "stretch" }, "children": [
      { "use": "UI/Kit/Image", "name": "Shade", "at": [0, -190], "size": [760, 76], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#4A372890" },
      { "use": "UI/Kit/Image", "name": "Body", "anchor": "stretch", "components": [ { "type": "LargePicture", "picture": "moment_van" } ] },
      { "use": "UI/Kit/Image", "name": "Back", "at": [-205, -165], "size": [126, 126], "components": [ { "type": "LargePicture", "picture": "moment_wheel" } ] },
      { "use": "UI/Kit/Image", "name": "Front", "at": [214, -165], "size": [126, 126], "components": [ { "type": "LargePicture", "picture": "moment_wheel" } ] } ] } ] },
    { "use": "UI/Kit/Image", "name": "Welcome", "anchor": "bottom", "at": [700, 200], "size": [640, 480], "components": [ { "type": "LargePicture", "picture": "moment_welcome" } ] },
    { "name": "City", "rect": { "at": [50, -236], "size": [860, 172] },
      "components": [ "CanvasGroup", { "type": "Image", "sprite": "UI/Sprites/UI/ribbon_coral", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "Name", "anchor": "stretch", "margins": [120, 44, 120, 16], "fontSize": 64, "style": "WhiteText_Outline" } ] },
    { "use": "UI/Kit/Button", "name": "Go", "at": [50, -400], "size": [400, 124], "label": "Let's go!", "key": "city_fanfare_button" } ],
  "exposes": { "sight": "Sight:LargePicture.picture", "city": "City/Name:text", "cityKey": "City/Name:key" } }
