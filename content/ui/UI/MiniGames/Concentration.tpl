{ "use": "UI/MiniGames/Frame", "name": "Concentration", "background": "#8FD3C8",
  "components": [ { "type": "ConcentrationController", "iconNames": [ "hammers", "roller", "keys", "saw", "lotus", "lighthouse", "lantern", "cup" ] } ],
  "content": [
    { "name": "grid", "rect": { "anchor": "stretch" },
      "components": [ { "type": "GridLayout", "spacing": [20, 20], "alignment": "Center" } ],
      "children": [
        { "name": "card", "rect": { "size": [160, 160] }, "components": [ "CardController" ],
          "children": [
            { "name": "button", "rect": { "anchor": "stretch" },
              "components": [ { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "looks": { "pressed": "#FFFFFF", "disabled": "#FFFFFF" } } ],
              "children": [
                { "name": "blankCover", "active": false, "rect": { "anchor": "stretch" },
                  "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/gamecard", "raycastTarget": false } ],
                  "children": [
                    { "use": "UI/Kit/Image", "name": "glow", "active": false, "anchor": "stretch", "sprite": "UI/Sprites/Things/gamecard", "color": "#FFD257" },
                    { "use": "UI/Kit/Image", "name": "icon", "anchor": "stretch", "margins": [14, 14, 14, 14] } ] },
                { "name": "cover", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/gamecard_cover", "raycastTarget": false } ] } ] } ] } ] } ] }
