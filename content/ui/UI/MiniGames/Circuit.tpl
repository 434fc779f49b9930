{ "use": "UI/MiniGames/Frame", "name": "Circuit", "background": "#FFFFFF",
  "place": "UI/Sprites/UI/minigames/fusebox", "things": [
    { "use": "UI/MiniGames/FootShade", "anchor": "bottomLeft", "at": [168, 66], "size": [350, 70] },
    { "use": "UI/MiniGames/FootShade", "anchor": "bottomRight", "at": [-226, 44], "size": [330, 64] },
    { "use": "UI/Kit/Image", "name": "Toolbox", "anchor": "bottomLeft", "at": [164, 172], "size": [312, 312], "sprite": "UI/Sprites/Things/toolbox" },
    { "use": "UI/Kit/Image", "name": "Tools", "anchor": "bottomRight", "at": [-230, 176], "size": [312, 312], "sprite": "UI/Sprites/Things/tools" } ],
  "change": { "Rays": { "active": false } },
  "components": [ "CircuitController" ],
  "content": [
    { "name": "frame", "active": false, "rect": { "size": [900, 720] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/minigames/board" } ],
      "children": [
        { "name": "grid", "rect": { "anchor": "stretch", "margins": [32, 32, 32, 32] },
          "components": [ { "type": "GridLayout", "alignment": "Center" } ],
          "children": [
            { "name": "piece", "rect": { "size": [128, 128] }, "components": [ "CircuitPieceController" ],
              "children": [
                { "name": "button", "rect": { "anchor": "stretch" },
                  "components": [ { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "looks": { "pressed": "#FFFFFF", "disabled": "#FFFFFF" } } ],
                  "children": [
                    { "use": "UI/Kit/Image", "name": "tile", "anchor": "stretch", "sprite": "UI/Sprites/Things/wiretile" },
                    { "use": "UI/Kit/Image", "name": "glow", "active": false, "anchor": "stretch", "margins": [-20, -20, -20, -20], "sprite": "UI/Sprites/UI/glow_gold", "color": "#FFC860" },
                    { "name": "waiting", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Animator", "controller": "UI/MiniGames/Almost" } ],
                      "children": [
                        { "use": "UI/Kit/Image", "name": "Halo", "anchor": "stretch", "margins": [-8, -8, -8, -8], "sprite": "UI/Sprites/UI/glow_gold" },
                        { "name": "Frame", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/frame_gold", "raycastTarget": false } ] } ] },
                    { "name": "wire", "rect": { "anchor": "stretch" },
                      "children": [
                        { "use": "UI/Kit/Image", "name": "Off", "anchor": "stretch" },
                        { "use": "UI/Kit/Image", "name": "On", "active": false, "anchor": "stretch" } ] },
                    { "use": "UI/Kit/Image", "name": "rays", "active": false, "anchor": "stretch", "margins": [-96, -96, -96, -96], "sprite": "UI/Sprites/UI/rays", "color": "#FFC93CC0" },
                    { "use": "UI/Kit/Image", "name": "bulb", "active": false, "anchor": "stretch" } ] } ] } ] },
        { "name": "Sparks", "rect": { "anchor": "stretch", "margins": [32, 32, 32, 32] },
          "children": [
            { "name": "spark", "active": false, "rect": { "anchor": "topLeft", "size": [1, 1] }, "children": [
              { "use": "UI/Kit/Image", "name": "Glow", "size": [110, 110], "sprite": "UI/Sprites/UI/glow", "color": "#FFF2B0" },
              { "use": "UI/Kit/Image", "name": "Glint", "size": [84, 84], "sprite": "UI/Sprites/UI/glint" } ] },
            { "name": "triumph", "active": false, "rect": { "anchor": "topLeft", "size": [300, 300] }, "components": [ { "type": "Animator", "controller": "UI/MiniGames/Triumph" } ], "children": [
              { "use": "UI/Kit/Image", "name": "Light", "anchor": [-4.2, -4.2, 5.2, 5.2], "sprite": "UI/Sprites/UI/glow", "color": "#FFE9A050" },
              { "use": "UI/Kit/Image", "name": "Rays", "anchor": [-1.9, -1.9, 2.9, 2.9], "sprite": "UI/Sprites/UI/rays", "color": "#FFF2A890" },
              { "use": "UI/Kit/Image", "name": "Halo", "anchor": [-0.5, -0.5, 1.5, 1.5], "sprite": "UI/Sprites/UI/glow", "color": "#FFC838E0" },
              { "use": "UI/Kit/Image", "name": "Lamp", "anchor": [-0.04, -0.04, 1.04, 1.04], "sprite": "UI/Sprites/Things/wirelamp_lit", "color": "#FFE9A6" },
              { "use": "UI/Kit/Image", "name": "Core", "anchor": [0.14, 0.26, 0.86, 0.98], "sprite": "UI/Sprites/UI/glow", "color": "#FFFFE8" } ] } ] } ] } ] }
