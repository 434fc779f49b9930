{ "use": "UI/MiniGames/Frame", "name": "Concentration", "background": "#FFFFFF",
  "place": "UI/Sprites/UI/minigames/salon", "things": [
    { "use": "UI/MiniGames/FootShade", "anchor": "bottomLeft", "at": [100, 60], "size": [210, 60] },
    { "use": "UI/Kit/Image", "name": "Palette", "anchor": "bottomLeft", "at": [96, 122], "size": [190, 190], "sprite": "UI/Sprites/Things/palette" },
    { "use": "UI/MiniGames/FootShade", "anchor": "bottomRight", "at": [-150, 48], "size": [200, 56] },
    { "use": "UI/Kit/Image", "name": "Cards", "anchor": "bottomRight", "at": [-150, 120], "size": [190, 190], "sprite": "UI/Sprites/Things/cards" } ],
  "change": { "Rays": { "active": false }, "Play": { "rect": { "margins": [232, 36, 332, 132] } } },
  "components": [ { "type": "ConcentrationController", "iconNames": [ "house", "sofa", "teapot", "bulb", "cat", "dog", "sunflower", "clock" ] } ],
  "content": [
    { "name": "Board", "rect": { "anchor": "stretch", "margins": [-40, 0, -40, 0] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/minigames/board" } ],
      "children": [
        { "name": "Felt", "rect": { "anchor": "stretch", "margins": [28, 30, 28, 28] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/minigames/quilt", "raycastTarget": false } ] },
        { "use": "UI/Kit/Image", "name": "Light", "anchor": "stretch", "margins": [28, 30, 28, 28], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#7FF0D050" } ] },
    { "name": "grid", "rect": { "anchor": "stretch", "margins": [6, 32, 6, 42] },
      "components": [ { "type": "GridLayout", "spacing": [12, 12], "alignment": "Center" } ],
      "children": [
        { "name": "card", "rect": { "size": [160, 160] }, "components": [ "CardController" ],
          "children": [
            { "name": "button", "rect": { "anchor": "stretch" },
              "components": [ { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "looks": { "pressed": "#FFFFFF", "disabled": "#FFFFFF" } } ],
              "children": [
                { "name": "Shadow", "rect": { "anchor": "stretch", "margins": [-8, -20, -14, -2] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/shadow", "raycastTarget": false } ] },
                { "use": "UI/Kit/Image", "name": "light", "active": false, "anchor": [-0.34, -0.34, 1.34, 1.34], "sprite": "UI/Sprites/UI/glow", "color": "#FFF3B8" },
                { "name": "blankCover", "active": false, "rect": { "anchor": "stretch" },
                  "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/gamecard", "raycastTarget": false } ],
                  "children": [
                    { "use": "UI/Kit/Image", "name": "ground", "anchor": "stretch", "sprite": "UI/Sprites/Things/gamecard_ground",
                      "children": [ { "use": "UI/Kit/Image", "name": "rays", "anchor": [0.1, 0.1, 0.9, 0.9], "sprite": "UI/Sprites/UI/rays", "color": "#FFFFFFB0" } ] },
                    { "use": "UI/Kit/Image", "name": "rim", "active": false, "anchor": "stretch", "sprite": "UI/Sprites/Things/gamecard_rim" },
                    { "use": "UI/Kit/Image", "name": "FootShade", "anchor": [0.14, 0.08, 0.86, 0.24], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#3A201070" },
                    { "use": "UI/Kit/Image", "name": "icon", "anchor": [0.02, 0.08, 0.98, 1.04] },
                    { "name": "glow", "active": false, "rect": { "anchor": "stretch" },
                      "children": [
                        { "use": "UI/Kit/Image", "name": "Found", "anchor": [0.7, 0, 0.98, 0.28], "sprite": "UI/Sprites/Things/found" } ] } ] },
                { "name": "cover", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "raycastTarget": false } ] } ] } ] } ] } ] }
