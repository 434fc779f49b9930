{ "use": "UI/MiniGames/Frame", "name": "Carpentry", "background": "#A9DDF2",
  "components": [ { "type": "CarpentryController", "sky": "Background" } ],
  "change": { "Rays": { "active": false }, "levelClock": { "active": false }, "RoundOverRoundController/WonPlate/Ribbon": { "rect": { "at": [96, -101] } } },
  "content": [
    { "name": "Scene", "rect": { "anchor": "stretch", "margins": [-142, -36, -262, -132] },
      "children": [
        { "name": "Clouds", "rect": { "anchor": "bottom", "size": [0, 0] }, "children": [
          { "use": "UI/Kit/Image", "name": "cloud", "size": [240, 240], "sprite": "UI/Sprites/Things/cloud", "color": "#FFFFFFD0" } ] },
        { "name": "site", "rect": { "anchor": "bottom", "at": [0, 184], "size": [0, 0] },
          "children": [
            { "name": "Street", "rect": { "at": [0, -76], "size": [0, 0] }, "children": [
              { "use": "UI/Kit/Image", "name": "Horizon", "pivot": [0.5, 0], "size": [2800, 900], "keepsAspect": false, "sprite": "UI/Sprites/UI/fade_light" },
              { "use": "UI/Kit/Image", "name": "Town", "pivot": [0.5, 0], "at": [0, -20], "size": [2500, 700], "sprite": "UI/Sprites/UI/minigames/town" },
              { "use": "UI/Kit/Image", "name": "Haze", "pivot": [0.5, 0], "at": [0, -20], "size": [2800, 900], "keepsAspect": false, "sprite": "UI/Sprites/UI/fade_light", "color": "#FFFFFF48" },
              { "use": "UI/Kit/Image", "name": "Sun", "at": [0, 420], "size": [1500, 1100], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#FFFFFFC0" },
              { "use": "UI/Kit/Image", "name": "Airship", "at": [560, 540], "size": [230, 230], "sprite": "UI/Sprites/Things/blimp" },
              { "use": "UI/Kit/Image", "name": "Plane", "at": [-520, 2100], "size": [240, 240], "sprite": "UI/Sprites/Things/plane" },
              { "use": "UI/Kit/Image", "name": "Airship2", "at": [460, 3600], "size": [200, 200], "sprite": "UI/Sprites/Things/blimp" },
              { "use": "UI/Kit/Image", "name": "Plane2", "at": [-480, 5200], "size": [220, 220], "sprite": "UI/Sprites/Things/plane" } ] },
            { "use": "UI/Kit/Image", "name": "Yard", "at": [0, -68], "size": [2560, 352], "sprite": "UI/Sprites/UI/minigames/yard" },
            { "name": "dust", "rect": { "size": [1, 1] },
              "components": [
                "UIParticleSystem",
                { "type": "ParticleSystem", "playsAtOnce": false, "duration": 0.1, "bursts": [ { "min": 22, "max": 28 } ], "shape": "Box", "shapeSize": [400, 4, 0],
                  "life": { "min": 0.3, "max": 0.55 }, "speed": { "min": 30, "max": 150 }, "gravity": -60, "drag": 2, "size": { "min": 40, "max": 90 },
                  "sizeOverLife": [[0, 0.4], [0.4, 1], [1, 1.1]], "colors": [ "#FFF6E8E0", "#FFF6E800" ], "sprite": "UI/Sprites/UI/glow" } ] },
            { "use": "UI/MiniGames/FootShade", "at": [-640, -118], "size": [280, 56] },
            { "use": "UI/MiniGames/FootShade", "at": [634, -112], "size": [250, 56] },
            { "use": "UI/Kit/Image", "name": "Wood", "at": [-640, -58], "size": [210, 210], "sprite": "UI/Sprites/Things/planks" },
            { "use": "UI/Kit/Image", "name": "Toolbox", "at": [634, -46], "size": [190, 190], "sprite": "UI/Sprites/Things/toolbox" },
            { "use": "UI/MiniGames/FootShade", "at": [-310, -140], "size": [400, 70] },
            { "use": "UI/MiniGames/FootShade", "at": [310, -140], "size": [400, 70] },
            { "use": "UI/Kit/Image", "name": "Trestle", "at": [-310, -66], "size": [280, 175], "sprite": "UI/Sprites/Things/trestle" },
            { "use": "UI/Kit/Image", "name": "Trestle2", "at": [310, -66], "size": [280, 175], "sprite": "UI/Sprites/Things/trestle" },
            { "name": "goalLine", "rect": { "pivot": [0.7244, 0.5], "size": [1800, 20] },
              "children": [
                { "use": "UI/Kit/Image", "name": "Glow", "anchor": "stretch", "margins": [-200, -70, -200, -70], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow_gold" },
                { "use": "UI/Kit/Image", "name": "Tape", "anchor": "stretch", "keepsAspect": false, "sprite": "UI/Sprites/UI/minigames/tape" } ] },
            { "name": "Boards", "rect": { "size": [0, 0] },
              "children": [
                { "name": "board", "active": false, "rect": { "size": [413, 84] }, "components": [ "CarpentryBoardController" ],
                  "children": [
                    { "name": "shade", "rect": { "anchor": [0, 0, 1, 0], "at": [0, 4], "size": [12, 40] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/shadow", "color": "#5A2A10E0", "raycastTarget": false } ] },
                    { "name": "perfectVFX", "active": false, "rect": { "anchor": "stretch", "margins": [-16, -16, -16, -16] },
                      "components": [ "CanvasGroup", { "type": "Image", "sprite": "UI/Sprites/UI/frame_gold", "raycastTarget": false } ] },
                    { "name": "wood", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "raycastTarget": false } ] },
                    { "name": "crane", "active": false, "rect": { "size": [413, 84] },
                      "children": [
                        { "name": "Cable", "rect": { "anchor": "top", "pivot": [0.5, 0], "at": [0, 60], "size": [26, 1400] }, "components": [ { "type": "Image", "color": "#C97F1E", "raycastTarget": false } ],
                          "children": [
                            { "name": "Front", "rect": { "anchor": [0.1, 0, 0.78, 1] }, "components": [ { "type": "Image", "color": "#FFC13A", "raycastTarget": false } ] },
                            { "name": "Light", "rect": { "anchor": [0.24, 0, 0.46, 1] }, "components": [ { "type": "Image", "color": "#FFE9A6", "raycastTarget": false } ] } ] },
                        { "name": "leftClaw", "rect": { "anchor": "left", "pivot": [0.5, 0.87], "at": [-6, 56], "size": [96, 128] }, "scale": [-1, 1, 1], "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/crane_claw", "raycastTarget": false } ] },
                        { "name": "rightClaw", "rect": { "anchor": "right", "pivot": [0.5, 0.87], "at": [6, 56], "size": [96, 128] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/crane_claw", "raycastTarget": false } ] },
                        { "name": "craneBar", "rect": { "anchor": "stretchTop", "pivot": [0.5, 0.5], "at": [0, 18], "size": [40, 52] }, "components": [ { "type": "Image", "sprite": "UI/MiniGames/Boards/crane_bar", "raycastTarget": false } ] },
                        { "use": "UI/Kit/Image", "name": "Hub", "anchor": "top", "at": [0, 50], "size": [144, 144], "sprite": "UI/Sprites/Things/crane_hub" },
                        { "use": "UI/Kit/Image", "name": "craneLamp", "anchor": "top", "at": [0, 52], "size": [62, 62], "sprite": "UI/Sprites/Things/crane_lamp", "children": [
                          { "use": "UI/Kit/Image", "name": "Glass", "anchor": "stretch", "sprite": "UI/Sprites/Things/crane_lamp", "color": "#FFE9D866" } ] },
                        { "use": "UI/Kit/Image", "name": "Driver", "anchor": "top", "at": [4, 184], "size": [200, 200], "sprite": "UI/Sprites/Things/mole" } ] } ] } ] },
            { "name": "goalFlag", "rect": { "size": [0, 0] }, "children": [
              { "use": "UI/Kit/Image", "name": "Flag", "at": [560, 40], "size": [250, 250], "sprite": "UI/Sprites/Things/flag",
                "children": [ { "use": "UI/Kit/Label", "name": "goalText", "anchor": [0.2, 0.43, 0.9, 0.87], "fontSize": 42, "style": "WhiteText_Outline" } ] } ] },
            { "name": "sawdust", "rect": { "size": [1, 1] },
              "components": [
                "UIParticleSystem",
                { "type": "ParticleSystem", "playsAtOnce": false, "duration": 0.25, "rate": 90, "shape": "Box", "shapeSize": [10, 60, 0],
                  "life": { "min": 0.35, "max": 0.7 }, "speed": { "min": 120, "max": 460 }, "gravity": 1500, "size": { "min": 8, "max": 16 }, "spin": { "min": -300, "max": 300 },
                  "startColors": [ "#F7D9A4", "#E6B374", "#FFEFD2" ], "sizeOverLife": [[0, 1], [1, 0.4]], "sprite": "UI/Sprites/UI/plain_small" } ] },
            { "name": "saw", "active": false, "rect": { "size": [168, 168] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/blade", "raycastTarget": false } ] } ] },
        { "name": "Counter", "rect": { "anchor": "topLeft", "at": [300, -76], "size": [296, 108] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Picture", "anchor": "left", "at": [64, 0], "size": [88, 88], "sprite": "UI/Sprites/Things/planks" },
            { "use": "UI/Kit/Label", "name": "CounterText", "anchor": "stretch", "margins": [112, 16, 24, 16], "fontSize": 52 } ] },
        { "name": "tapIndicator", "active": false, "rect": { "anchor": "bottom", "at": [0, 132], "size": [560, 120] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_teal", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Label", "name": "tapIndicatorText", "anchor": "stretch", "margins": [28, 16, 28, 16], "fontSize": 48, "style": "WhiteText_Outline" } ] } ] } ] }
