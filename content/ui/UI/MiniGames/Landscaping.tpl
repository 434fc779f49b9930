{ "use": "UI/MiniGames/Frame", "name": "Landscaping", "background": "#FFFFFF",
  "place": "UI/Sprites/UI/minigames/garden", "things": [
    { "use": "UI/MiniGames/FootShade", "anchor": "bottomRight", "at": [-108, 40], "size": [230, 60] },
    { "use": "UI/MiniGames/FootShade", "anchor": "bottomLeft", "at": [84, 44], "size": [130, 40] },
    { "use": "UI/Kit/Image", "name": "Gnome", "anchor": "bottomRight", "at": [-112, 142], "size": [236, 236], "sprite": "UI/Sprites/Things/gnome" },
    { "use": "UI/Kit/Image", "name": "SmallTulip", "anchor": "bottomLeft", "at": [168, 116], "size": [160, 160], "turn": -8, "sprite": "UI/Sprites/Things/tulip" },
    { "use": "UI/Kit/Image", "name": "Tulip", "anchor": "bottomLeft", "at": [80, 150], "size": [230, 230], "sprite": "UI/Sprites/Things/tulip" } ],
  "change": { "Rays": { "active": false } },
  "components": [ "LandscapingController" ],
  "content": [
    { "name": "Area", "rect": { "anchor": "stretch", "margins": [0, 0, 0, 92] }, "children": [
      { "name": "PlotObj", "rect": { "size": [1500, 800] }, "children": [
        { "use": "UI/Kit/Image", "name": "Mole", "at": [-420, 372], "size": [250, 250], "sprite": "UI/Sprites/Things/mole" },
        { "use": "UI/MiniGames/FootShade", "at": [0, -366], "size": [1640, 150] },
        { "use": "UI/Kit/Image", "name": "Bed", "at": [0, -29], "size": [1562, 742], "sprite": "UI/Sprites/Things/gardenbed" },
        { "use": "UI/Kit/Image", "name": "Sun", "at": [0, -20], "size": [1500, 760], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#FFF0A030" },
        { "name": "Plants", "rect": { "at": [0, -10], "size": [1300, 570] }, "children": [
          { "name": "slot", "rect": { "size": [185, 188] }, "components": [ { "type": "Image", "color": "#FFFFFF00" }, "PlantController" ], "children": [
            { "name": "WaterLoggedVFX", "active": false, "rect": { "at": [0, 62], "size": [196, 196] }, "children": [ { "use": "UI/Kit/Image", "name": "Puddle", "anchor": "stretch", "sprite": "UI/Sprites/Things/puddle" } ] },
            { "name": "Shade", "active": false, "rect": { "at": [0, -14], "size": [1, 1] }, "children": [
              { "use": "UI/Kit/Image", "name": "Light", "at": [0, 110], "size": [400, 400], "sprite": "UI/Sprites/UI/glow", "color": "#FFF3A090" },
              { "use": "UI/Kit/Image", "name": "Foot", "size": [150, 56], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#4A2A08B0" },
              { "use": "UI/Kit/Image", "name": "Cast", "at": [40, -10], "size": [190, 56], "turn": -12, "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#2E4A0A80" } ] },
            { "name": "SmokeVFX", "active": false, "rect": { "at": [0, -10], "size": [1, 1] }, "components": [ "UIParticleSystem",
              { "type": "ParticleSystem", "duration": 0.2, "bursts": [ { "min": 18, "max": 22 } ], "shape": "Cone", "angle": 48, "life": { "min": 0.34, "max": 0.6 }, "speed": { "min": 260, "max": 620 }, "gravity": 1500,
                "size": { "min": 12, "max": 30 }, "startColors": [ "#94643A", "#6CBF42", "#B57C4B", "#4FA046", "#8ED456", "#83C05C" ], "sprite": "UI/Sprites/Things/paintdrop", "sizeOverLife": [[0, 1], [0.7, 0.9], [1, 0]] } ] },
            { "use": "UI/Kit/Image", "name": "PlantParent", "active": false, "pivot": [0.5, 0.07], "at": [0, -18], "size": [344, 344], "children": [
              { "use": "UI/Kit/Image", "name": "FruitObj", "active": false, "anchor": "stretch", "sprite": "UI/Sprites/Things/tree_fruit" },
              { "use": "UI/Kit/Image", "name": "Soil", "anchor": "bottom", "at": [0, 14], "size": [100, 60], "sprite": "UI/Sprites/Things/soil" },
              { "name": "reach", "rect": { "anchor": "bottom", "pivot": [0.5, 0], "at": [0, 24], "size": [185, 200] }, "components": [ { "type": "Image", "color": "#FFFFFF00" } ] } ] },
            { "name": "thrown", "active": false, "rect": { "at": [0, 60], "size": [150, 150] }, "components": [ { "type": "Animator", "controller": "UI/MiniGames/Throw" } ], "children": [
              { "use": "UI/Kit/Image", "name": "thrownPicture", "anchor": "stretch" } ] },
            { "name": "WateringVFX", "active": false, "rect": { "at": [84, 230], "size": [140, 140] }, "components": [ { "type": "Animator", "controller": "UI/MiniGames/WateringCan" } ], "children": [
              { "name": "drops", "rect": { "at": [-64, -26], "size": [1, 1] }, "components": [ "UIParticleSystem",
                { "type": "ParticleSystem", "loops": true, "rate": 22, "shape": "Box", "shapeSize": [44, 8, 0], "life": { "min": 0.32, "max": 0.42 }, "speed": { "min": 10, "max": 30 }, "gravity": 1100,
                  "size": { "min": 12, "max": 20 }, "sprite": "UI/Sprites/Things/drop" } ] },
              { "use": "UI/Kit/Image", "name": "Can", "anchor": "stretch", "sprite": "UI/Sprites/Things/wateringcan" } ] } ] } ] },
        { "name": "Butterfly", "rect": { "at": [470, 300], "size": [1, 1] }, "components": [ { "type": "Animator", "controller": "UI/MiniGames/Butterfly" } ], "children": [
          { "name": "Way", "rect": { "size": [1, 1] }, "components": [ { "type": "Animator", "controller": "UI/MiniGames/Flap" } ], "children": [
            { "use": "UI/Kit/Image", "name": "Wings", "size": [116, 116], "turn": -24, "sprite": "UI/Sprites/Things/butterfly" } ] } ] } ] } ] },
    { "name": "Tallies", "rect": { "anchor": "top", "at": [0, -42], "size": [700, 84] }, "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 32 } ], "children": [
      { "name": "flowerTally", "rect": { "size": [250, 84] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/pill_cream", "raycastTarget": false }, { "type": "Animator", "controller": "UI/MiniGames/Clock" } ], "children": [
        { "use": "UI/Kit/Image", "name": "Picture", "anchor": "left", "at": [50, 8], "size": [104, 104], "sprite": "UI/Sprites/Things/flower_yellow" },
        { "use": "UI/Kit/Label", "name": "FlowerCountText", "anchor": "stretch", "margins": [100, 8, 24, 8], "fontSize": 44 } ] },
      { "name": "fruitTally", "rect": { "size": [250, 84] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/pill_cream", "raycastTarget": false }, { "type": "Animator", "controller": "UI/MiniGames/Clock" } ], "children": [
        { "use": "UI/Kit/Image", "name": "Picture", "anchor": "left", "at": [50, 6], "size": [84, 84], "sprite": "UI/Sprites/Things/apple" },
        { "use": "UI/Kit/Label", "name": "FruitCountText", "anchor": "stretch", "margins": [100, 8, 24, 8], "fontSize": 44 } ] } ] },
    { "name": "CursorTrailObj", "active": false, "rect": { "size": [1, 1] }, "components": [ { "type": "SwipeTrail", "color": "#FFFFFFB0", "raycastTarget": false } ] } ] }
