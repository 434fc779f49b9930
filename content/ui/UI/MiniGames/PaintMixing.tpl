{ "use": "UI/MiniGames/Frame", "name": "PaintMixing", "background": "#FFFFFF",
  "place": "UI/Sprites/UI/minigames/paintshop",
  "components": [ "PaintMixingController" ],
  "change": { "Rays": { "active": false }, "levelClock": { "active": false }, "Play": { "rect": { "margins": [142, 20, 262, 20] } } },
  "content": [
    { "name": "stage", "rect": { "anchor": "stretch", "pivot": [0.5, 0.88] }, "children": [
      { "name": "hurry", "rect": { "anchor": "stretch", "margins": [-142, -20, -262, -20] }, "components": [ { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "looks": { "pressed": "#FFFFFF", "disabled": "#FFFFFF" } } ] },
      { "use": "UI/Kit/Image", "name": "Bench", "anchor": [0, 0, 1, 0.5], "margins": [-200, -90, -560, 92], "keepsAspect": false, "sprite": "UI/Sprites/Things/workbench" },
      { "use": "UI/MiniGames/FootShade", "at": [-376, -142], "size": [330, 90] },
      { "use": "UI/Kit/Image", "name": "Drips", "at": [-326, -152], "size": [150, 62], "keepsAspect": false, "sprite": "UI/Sprites/Things/paintpuddle", "color": "#FF6F5E" },
      { "use": "UI/Kit/Image", "name": "Open", "at": [-334, -54], "size": [336, 269], "sprite": "UI/Sprites/Things/paintpot" },
      { "use": "UI/MiniGames/FootShade", "at": [256, -124], "size": [210, 100] },
      { "use": "UI/MiniGames/FootShade", "at": [346, -130], "size": [180, 90] },
      { "use": "UI/MiniGames/FootShade", "at": [432, -122], "size": [230, 104] },
      { "use": "UI/Kit/Image", "name": "Dab", "at": [408, -142], "size": [120, 50], "keepsAspect": false, "sprite": "UI/Sprites/Things/paintpuddle", "color": "#9B6BD6" },
      { "use": "UI/Kit/Image", "name": "Jars", "at": [354, -62], "size": [336, 192], "sprite": "UI/Sprites/Things/paintjars" },
      { "name": "paintTub", "rect": { "at": [0, 46], "size": [440, 440] }, "components": [ "PaintTub" ], "children": [
        { "use": "UI/Kit/Image", "name": "Shadow", "at": [14, -176], "size": [460, 130], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#4A2A10B0" },
        { "name": "tin", "rect": { "at": [51, 324], "size": [250, 250] }, "components": [ { "type": "Animator", "controller": "UI/MiniGames/Tin" } ], "children": [
          { "name": "Body", "rect": { "anchor": "stretch" }, "children": [
            { "use": "UI/Kit/Image", "name": "Tin", "anchor": "stretch", "sprite": "UI/Sprites/Things/tin" },
            { "use": "UI/Kit/Image", "name": "tinPaint", "anchor": "stretch", "sprite": "UI/Sprites/Things/tin_paint" } ] } ] },
        { "name": "tub", "rect": { "anchor": "stretch" }, "components": [ { "type": "Animator", "controller": "UI/MiniGames/Tub" } ], "children": [
          { "name": "Body", "rect": { "anchor": "stretch", "pivot": [0.5, 0.08] }, "children": [
            { "use": "UI/Kit/Image", "name": "Whole", "anchor": "stretch", "sprite": "UI/Sprites/Things/tub" },
            { "use": "UI/Kit/Image", "name": "paint", "pivot": [0.5, 0.66], "size": [440, 440], "sprite": "UI/Sprites/Things/tub_paint", "children": [
              { "use": "UI/Kit/Image", "name": "Wet", "anchor": [0.17, 0.53, 0.83, 0.79], "keepsAspect": false, "sprite": "UI/Sprites/UI/minigames/wet", "color": "#FFFFFFA8" } ] },
            { "use": "UI/Kit/Image", "name": "stream", "active": false, "pivot": [0.5, 1], "size": [48, 100], "keepsAspect": false, "sprite": "UI/Sprites/UI/minigames/stream", "children": [
              { "use": "UI/Kit/Image", "name": "Gloss", "anchor": "stretch", "keepsAspect": false, "sprite": "UI/Sprites/UI/minigames/gloss" } ] },
            { "use": "UI/Kit/Image", "name": "ripple", "active": false, "size": [264, 109], "sprite": "UI/Sprites/UI/minigames/ripple" },
            { "use": "UI/Kit/Image", "name": "crown", "active": false, "pivot": [0.5, 0.4], "size": [156, 104], "sprite": "UI/Sprites/Things/paintcrown" },
            { "name": "drops", "rect": { "size": [1, 1] }, "components": [ "UIParticleSystem",
              { "type": "ParticleSystem", "playsAtOnce": false, "loops": true, "rate": 26, "shape": "Cone", "angle": 50, "life": { "min": 0.3, "max": 0.5 }, "speed": { "min": 220, "max": 360 }, "gravity": 1100,
                "size": { "min": 10, "max": 20 }, "sizeOverLife": [[0, 0], [0.25, 1], [0.6, 0.9], [0.8, 0]], "sprite": "UI/Sprites/Things/paintdrop" } ] },
            { "use": "UI/Kit/Image", "name": "Front", "anchor": "stretch", "sprite": "UI/Sprites/Things/tub_front" },
            { "name": "Gauge", "rect": { "anchor": "stretch" }, "children": [
              { "name": "gauge", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/tub_sign", "fill": "Vertical", "raycastTarget": false } ] } ] },
            { "use": "UI/Kit/Image", "name": "Lid", "size": [440, 440], "sprite": "UI/Sprites/Things/tub_lid" } ] } ] },
        { "name": "splash", "rect": { "at": [0, 60], "size": [1, 1] }, "components": [ "UIParticleSystem",
          { "type": "ParticleSystem", "playsAtOnce": false, "duration": 0.2, "bursts": [ { "min": 24, "max": 30 } ], "shape": "Cone", "angle": 50, "life": { "min": 0.6, "max": 1 }, "speed": { "min": 380, "max": 900 }, "gravity": 1700,
            "size": { "min": 18, "max": 46 }, "sizeOverLife": [[0, 1], [0.7, 0.9], [1, 0]], "sprite": "UI/Sprites/Things/paintdrop" } ] } ] } ] },
    { "name": "PercentagesPieChart", "rect": { "anchor": [0.683, 0.5, 0.683, 0.5], "at": [172, 200], "size": [280, 280] }, "components": [ "PieChartUI" ], "children": [
      { "use": "UI/Kit/Image", "name": "Board", "at": [0, 28], "size": [340, 408], "sprite": "UI/Sprites/Things/chalkboard" },
      { "use": "UI/Kit/Image", "name": "Circle", "size": [264, 264], "sprite": "UI/Sprites/UI/minigames/chalkring", "color": "#FFFFFFD0" },
      { "name": "pieChartFill", "rect": { "size": [236, 236] }, "components": [ "PieChartFill" ], "children": [
        { "name": "fillImage", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/pie", "fill": "Radial", "raycastTarget": false } ], "children": [
          { "use": "UI/Kit/Label", "name": "fillText", "active": false, "at": [30, 70], "size": [90, 40], "fontSize": 30 } ] } ] },
      { "use": "UI/Kit/Label", "name": "PercentagesTitleText", "at": [0, 166], "size": [280, 48], "fontSize": 38, "style": "WhiteText", "text": "PAINTS", "key": "miniGame_paints" },
      { "use": "UI/Kit/Label", "name": "PercentagesText", "active": false, "at": [0, -230], "size": [280, 180], "fontSize": 28 } ] },
    { "name": "SelectedCardSlot", "rect": { "at": [-356, 158], "size": [236, 268] } },
    { "name": "result", "active": false, "rect": { "at": [0, 250], "size": [236, 268] }, "components": [ { "type": "Animator", "controller": "UI/MiniGames/Result" } ], "children": [
      { "name": "Body", "rect": { "anchor": "stretch" }, "children": [
        { "use": "UI/Kit/RewardGlow", "name": "Glow", "size": [460, 460] },
        { "use": "UI/Kit/Image", "name": "Card", "anchor": "stretch", "sprite": "UI/Sprites/Things/swatchcard" },
        { "use": "UI/Kit/Image", "name": "BucketResultCardColor", "anchor": "stretch" } ] } ] },
    { "name": "dropZone", "rect": { "at": [0, 130], "size": [620, 620] } },
    { "name": "GuessTitleParent", "active": false, "rect": { "at": [-40, 464], "size": [640, 84] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/pill_cream", "raycastTarget": false } ], "children": [
      { "use": "UI/Kit/Label", "name": "Words", "anchor": "stretch", "margins": [32, 8, 32, 8], "fontSize": 38, "text": "Which color did we mix?", "key": "miniGame_paintMixing_question" } ] },
    { "name": "Front", "rect": { "at": [0, -520], "size": [1040, 0] }, "children": [
      { "name": "hand", "rect": { "anchor": "bottom", "pivot": [0.5, 0], "size": [1040, 370] }, "children": [
        { "name": "GuessCard", "rect": { "size": [250, 370] }, "components": [ { "type": "ColorGuessCardScript", "dropZone": "dropZone" } ], "children": [
          { "name": "letter", "rect": { "at": [0, -130], "size": [88, 88] }, "components": [ { "type": "Image", "color": "#FFFFFF00" }, "Button" ], "children": [
            { "use": "UI/Kit/Image", "name": "ButtonBackground", "anchor": "stretch", "sprite": "UI/Sprites/UI/round_white" },
            { "use": "UI/Kit/Label", "name": "ButtonText", "anchor": "stretch", "fontSize": 44 } ] },
          { "name": "card", "rect": { "at": [0, 48], "size": [236, 268] }, "children": [
            { "name": "Shadow", "rect": { "anchor": "stretch", "margins": [-20, -30, -20, -10] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/shadow", "raycastTarget": false } ] },
            { "name": "CardVFX", "active": false, "rect": { "anchor": "stretch" }, "children": [ { "use": "UI/Kit/RewardGlow", "name": "Glow", "size": [420, 420] } ] },
            { "name": "Card", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/swatchcard" } ] },
            { "use": "UI/Kit/Image", "name": "ColorImage", "anchor": "stretch" } ] } ] } ] } ] },
    { "name": "hurrySign", "active": false, "rect": { "anchor": "right", "at": [120, -396], "size": [112, 112] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_teal", "raycastTarget": false } ], "children": [
      { "use": "UI/Kit/Image", "name": "First", "at": [-12, 2], "size": [72, 72], "sprite": "UI/Sprites/UI/sign_next" },
      { "use": "UI/Kit/Image", "name": "Second", "at": [16, 2], "size": [72, 72], "sprite": "UI/Sprites/UI/sign_next" } ] } ] }
