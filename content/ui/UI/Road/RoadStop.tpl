{ "name": "RoadStop", "rect": { "size": [300, 706] },
  "components": [ "ProgressionRoadStop" ],
  "children": [
    { "name": "line", "rect": { "anchor": "stretchMiddle", "at": [0, -150], "size": [0, 80] },
      "children": [
        { "use": "UI/Kit/Image", "name": "onward", "active": false, "anchor": "center", "pivot": [0, 0.5], "at": [56, -18], "size": [300, 112], "sprite": "UI/Sprites/UI/street", "keepsAspect": false },
        { "name": "way", "rect": { "anchor": "center", "pivot": [1, 0.5], "at": [-60, -18], "size": [152, 112] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/street", "raycastTarget": false } ],
          "children": [
            { "name": "done", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/street_done", "fill": "Horizontal", "fillAmount": 0, "raycastTarget": false } ] },
            { "name": "level", "rect": { "anchor": "center", "size": [0, 0] },
              "children": [
                { "use": "UI/Kit/Image", "name": "Van", "at": [0, 18], "size": [136, 136], "sprite": "UI/Sprites/Things/truck" },
                { "name": "Number", "rect": { "at": [20, 26], "size": [60, 60] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_white", "raycastTarget": false } ],
                  "children": [ { "use": "UI/Kit/Label", "name": "levelText", "anchor": "stretch", "margins": [6, 6, 6, 4], "fontSize": 32, "style": "DarkBrownText" } ] } ] } ] },
        { "name": "Sign", "rect": { "anchor": "center", "size": [132, 76] },
          "children": [
            { "name": "Kerb", "rect": { "anchor": "center", "size": [120, 60] }, "components": [ { "type": "Image", "color": "#F1E8D8", "raycastTarget": false } ] },
            { "name": "Street", "rect": { "anchor": "center", "size": [120, 48] }, "components": [ { "type": "Image", "color": "#93A0AE", "raycastTarget": false } ] },
            { "name": "Plate", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_brown", "raycastTarget": false } ] },
            { "use": "UI/Kit/Label", "name": "requiredSales", "anchor": "stretch", "margins": [76, 8, 12, 8], "fontSize": 40, "style": "WhiteText" },
            { "name": "reached", "active": false, "rect": { "anchor": "stretch" },
              "children": [
                { "name": "Kerb", "rect": { "anchor": "center", "size": [120, 60] }, "components": [ { "type": "Image", "color": "#FFF1C9", "raycastTarget": false } ] },
                { "name": "Street", "rect": { "anchor": "center", "size": [120, 48] }, "components": [ { "type": "Image", "color": "#FFBB2E", "raycastTarget": false } ] },
                { "name": "Plate", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold", "raycastTarget": false } ] },
                { "use": "UI/Kit/Label", "name": "reachedSales", "anchor": "stretch", "margins": [76, 8, 12, 8], "fontSize": 40, "style": "DarkBrownText" } ] },
            { "use": "UI/Kit/Image", "name": "House", "anchor": "left", "at": [30, -2], "size": [106, 106], "sprite": "UI/Sprites/HUD/home" } ] },
        { "use": "UI/Road/RoadCard", "name": "card" },
        { "use": "UI/Road/RoadCard", "name": "premiumCard", "active": false, "pivot": [0.5, 1], "at": [0, -52], "scale": 0.64, "change": { "reward/rewardText": { "fontSize": 46 } } } ] } ] }
