{ "name": "CityFanfare", "rect": { "anchor": "stretch" },
  "components": [
    "CanvasGroup",
    { "type": "Image", "color": "#82D4FE00" }, { "type": "Veil", "blurs": false },
    { "type": "Animator", "controller": "UI/World/CityFanfare", "unscaled": true },
    { "type": "CityFanfare", "button": "Scene/Go", "animator": "." } ],
  "children": [
    { "name": "Scene", "rect": { "anchor": "stretch" }, "components": [ "CanvasGroup", { "type": "Image", "color": "#82D4FE" } ], "children": [
      { "use": "UI/Kit/Image", "name": "Hills", "at": [0, 96], "size": [3600, 1080], "components": [ { "type": "LargePicture", "picture": "moment_hills" } ] },
      { "use": "UI/Kit/RewardGlow", "name": "Rays", "at": [50, 200], "size": [2300, 2300], "change": { "Wheel": { "color": "#FFF4C8C0" }, "Glow": { "anchor": "center", "size": [1700, 1300], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#FFFBE8E0" } } },
      { "use": "UI/Kit/Image", "name": "Flash", "at": [50, 200], "size": [1900, 1300], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow" },
      { "name": "Balloons", "rect": { "anchor": "stretch" }, "children": [
        { "name": "First", "rect": { "at": [0, -560], "size": [1, 1] }, "children": [
          { "use": "UI/Kit/Image", "name": "Left", "at": [-520, 0], "size": [290, 399], "turn": 4, "components": [ { "type": "LargePicture", "picture": "moment_balloons" } ] },
          { "use": "UI/Kit/Image", "name": "Right", "at": [800, -90], "size": [236, 325], "turn": -5, "scale": [-1, 1, 1], "components": [ { "type": "LargePicture", "picture": "moment_balloons" } ] } ] },
        { "name": "Second", "rect": { "at": [0, -560], "size": [1, 1] }, "children": [
          { "use": "UI/Kit/Image", "name": "Left", "at": [-800, -60], "size": [236, 325], "turn": -4, "scale": [-1, 1, 1], "components": [ { "type": "LargePicture", "picture": "moment_balloons" } ] },
          { "use": "UI/Kit/Image", "name": "Right", "at": [600, 0], "size": [290, 399], "turn": 5, "components": [ { "type": "LargePicture", "picture": "moment_balloons" } ] } ] } ] },
      { "use": "UI/Kit/Image", "name": "Sight", "pivot": [0.5, 0], "at": [60, -276], "size": [1440, 1000], "components": [ "LargePicture" ] },
      { "name": "Wayside", "rect": { "at": [-3260, -10], "size": [1600, 500] }, "children": [
        { "use": "UI/Kit/Image", "name": "Near", "anchor": "stretch", "components": [ { "type": "LargePicture", "picture": "moment_wayside" } ] },
        { "use": "UI/Kit/Image", "name": "Far", "at": [1590, 0], "size": [1600, 500], "scale": [-1, 1, 1], "components": [ { "type": "LargePicture", "picture": "moment_wayside" } ] } ] },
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
      { "use": "UI/Kit/Button", "name": "Go", "at": [50, -400], "size": [400, 124], "label": "Let's go!", "key": "city_fanfare_button" } ] },
    { "name": "Clouds", "active": false, "rect": { "anchor": "stretch" }, "children": [
      { "name": "Mist", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "color": "#EAF5FC", "raycastTarget": false } ] },
      { "name": "Left", "rect": { "anchor": "stretch" }, "children": [
          { "use": "UI/Kit/Image", "name": "Cloud0", "at": [-300, 430], "size": [760, 456], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud1", "at": [-620, 470], "size": [900, 540], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud2", "at": [-980, 420], "size": [1000, 600], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud3", "at": [-240, 90], "size": [760, 456], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud4", "at": [-600, 130], "size": [940, 564], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud5", "at": [-1000, 90], "size": [1060, 636], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud6", "at": [-280, -230], "size": [820, 492], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud7", "at": [-660, -210], "size": [980, 588], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud8", "at": [-1020, -260], "size": [1080, 648], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud9", "at": [-320, -520], "size": [900, 540], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud10", "at": [-760, -540], "size": [1060, 636], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud11", "at": [-1120, -520], "size": [980, 588], "sprite": "UI/Sprites/UI/cloud" } ] },
      { "name": "Right", "rect": { "anchor": "stretch" }, "children": [
          { "use": "UI/Kit/Image", "name": "Cloud0", "at": [300, 448], "size": [760, 456], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud1", "at": [620, 488], "size": [900, 540], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud2", "at": [980, 438], "size": [1000, 600], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud3", "at": [240, 108], "size": [760, 456], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud4", "at": [600, 148], "size": [940, 564], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud5", "at": [1000, 108], "size": [1060, 636], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud6", "at": [280, -212], "size": [820, 492], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud7", "at": [660, -192], "size": [980, 588], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud8", "at": [1020, -242], "size": [1080, 648], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud9", "at": [320, -502], "size": [900, 540], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud10", "at": [760, -522], "size": [1060, 636], "sprite": "UI/Sprites/UI/cloud" },
          { "use": "UI/Kit/Image", "name": "Cloud11", "at": [1120, -502], "size": [980, 588], "sprite": "UI/Sprites/UI/cloud" } ] } ] } ],
  "exposes": { "sight": "Scene/Sight:LargePicture.picture", "city": "Scene/City/Name:text", "cityKey": "Scene/City/Name:key" } }
