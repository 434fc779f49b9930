{ "use": "UI/MiniGames/Frame", "name": "Concentration", "background": "#FFFFFF",
  "place": "UI/Sprites/UI/minigames/salon", "things": [
    { "use": "UI/MiniGames/FootShade", "anchor": "bottomLeft", "at": [150, 60], "size": [260, 64] },
    { "use": "UI/Kit/Image", "name": "Palette", "anchor": "bottomLeft", "at": [150, 138], "size": [240, 240], "sprite": "UI/Sprites/Things/palette" },
    { "use": "UI/MiniGames/FootShade", "anchor": "bottomRight", "at": [-204, 50], "size": [250, 60] },
    { "use": "UI/Kit/Image", "name": "Cards", "anchor": "bottomRight", "at": [-204, 142], "size": [240, 240], "sprite": "UI/Sprites/Things/cards" } ],
  "change": { "Rays": { "active": false }, "Play": { "rect": { "margins": [232, 36, 332, 132] } } },
  "components": [ { "type": "ConcentrationController", "iconNames": [ "house", "sofa", "teapot", "bulb", "cat", "dog", "sunflower", "clock" ] } ],
  "content": [
    { "name": "Board", "rect": { "anchor": "bottom", "pivot": [0.5, 0], "at": [0, -12], "size": [1250, 860] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/minigames/board" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "FootShade", "anchor": "stretchBottom", "at": [0, -10], "size": [70, 46], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#3A2010C0" },
        { "name": "Felt", "rect": { "anchor": "stretch", "margins": [26, 26, 26, 26] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "color": "#2A9C98", "raycastTarget": false } ] },
        { "use": "UI/Kit/Image", "name": "Light", "anchor": "stretch", "margins": [28, 30, 28, 28], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#9FF4DC60" } ] },
    { "name": "hollows", "rect": { "anchor": "stretch", "margins": [0, 36, 0, 36] },
      "components": [ { "type": "GridLayout", "spacing": [12, 12], "alignment": "Bottom" } ],
      "children": [
        { "name": "hollow", "rect": { "size": [160, 160] }, "children": [
          { "name": "Depth", "rect": { "anchor": "stretch", "margins": [2, 2, 2, 2] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "color": "#157277", "raycastTarget": false } ] } ] } ] },
    { "name": "grid", "rect": { "anchor": "stretch", "margins": [0, 36, 0, 36] },
      "components": [ { "type": "GridLayout", "spacing": [12, 12], "alignment": "Bottom" } ],
      "children": [
        { "name": "card", "rect": { "size": [160, 160] }, "components": [ "CardController" ],
          "children": [
            { "name": "button", "rect": { "anchor": "stretch" },
              "components": [ { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "looks": { "pressed": "#FFFFFF", "disabled": "#FFFFFF" } } ],
              "children": [
                { "name": "Shadow", "rect": { "anchor": "stretch", "margins": [-8, -20, -14, -2] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/shadow", "raycastTarget": false } ] },
                { "name": "light", "active": false, "rect": { "anchor": "stretch" }, "children": [
                  { "name": "Gold", "rect": { "anchor": "stretch", "margins": [-8, -8, -8, -8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "color": "#FFB52A", "raycastTarget": false } ] },
                  { "use": "UI/Kit/Image", "name": "Halo", "anchor": [-0.2, -0.2, 1.2, 1.2], "sprite": "UI/Sprites/UI/glow", "color": "#FFF6C0" } ] },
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
