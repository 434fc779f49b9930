{ "name": "RoadStop", "rect": { "size": [300, 706] },
  "components": [ "ProgressionRoadStop" ],
  "children": [
    { "name": "line", "rect": { "anchor": "stretchMiddle", "at": [0, -150], "size": [0, 80] },
      "children": [
        { "use": "UI/Kit/Image", "name": "onward", "active": false, "anchor": "center", "pivot": [0, 0.5], "at": [56, -18], "size": [300, 140], "sprite": "UI/Sprites/UI/street", "keepsAspect": false },
        { "name": "way", "rect": { "anchor": "center", "pivot": [1, 0.5], "at": [-60, -18], "size": [152, 140] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/street", "raycastTarget": false } ],
          "children": [
            { "name": "done", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/street_done", "fill": "Horizontal", "fillAmount": 0, "raycastTarget": false } ] } ] },
        { "name": "Sign", "rect": { "anchor": "center", "size": [132, 76] },
          "children": [
            { "name": "Kerb", "rect": { "anchor": "center", "at": [0, -17], "size": [122, 118] }, "components": [ { "type": "Image", "color": "#F1E8D8", "raycastTarget": false } ] },
            { "name": "Street", "rect": { "anchor": "center", "at": [0, -13], "size": [122, 94] }, "components": [ { "type": "Image", "color": "#93A0AE", "raycastTarget": false } ] },
            { "name": "Plate", "rect": { "anchor": "stretch", "margins": [20, -20, 6, 20] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_brown", "raycastTarget": false } ] },
            { "use": "UI/Kit/Label", "name": "requiredSales", "anchor": "stretch", "margins": [58, -12, 14, 28], "fontSize": 44, "style": "WhiteText" },
            { "name": "reached", "active": false, "rect": { "anchor": "stretch" },
              "children": [
                { "name": "Kerb", "rect": { "anchor": "center", "at": [0, -17], "size": [122, 118] }, "components": [ { "type": "Image", "color": "#FFF1C9", "raycastTarget": false } ] },
                { "name": "Street", "rect": { "anchor": "center", "at": [0, -13], "size": [122, 94] }, "components": [ { "type": "Image", "color": "#FFBB2E", "raycastTarget": false } ] },
                { "name": "Plate", "rect": { "anchor": "stretch", "margins": [20, -20, 6, 20] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold", "raycastTarget": false } ] },
                { "use": "UI/Kit/Label", "name": "reachedSales", "anchor": "stretch", "margins": [58, -12, 14, 28], "fontSize": 44, "style": "DarkBrownText" } ] },
            { "use": "UI/Kit/Image", "name": "house", "anchor": "left", "at": [-12, 4], "size": [148, 148] } ] },
        { "name": "drive", "rect": { "anchor": "center", "pivot": [1, 0.5], "at": [-60, -18], "size": [152, 140] },
          "children": [
            { "name": "level", "rect": { "anchor": "center", "size": [0, 0] },
              "children": [
                { "use": "UI/Kit/Image", "name": "Van", "at": [0, 30], "size": [156, 156], "scale": [-1, 1, 1], "sprite": "UI/Sprites/Things/truck" },
                { "name": "Number", "rect": { "at": [-23, 40], "size": [64, 64] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_white", "raycastTarget": false } ],
                  "children": [ { "use": "UI/Kit/Label", "name": "levelText", "anchor": "stretch", "margins": [6, 6, 6, 4], "fontSize": 32, "style": "DarkBrownText" } ] } ] } ] },
        { "use": "UI/Road/RoadCard", "name": "card" },
        { "use": "UI/Road/RoadCard", "name": "premiumCard", "active": false, "pivot": [0.5, 1], "at": [0, -66], "scale": 0.64, "change": { "reward/rewardText": { "fontSize": 46 } } } ] } ] }
