{ "name": "RoadStop", "rect": { "size": [300, 610] },
  "components": [ "ProgressionRoadStop" ],
  "children": [
    { "name": "line", "rect": { "anchor": "stretchMiddle", "at": [0, -150], "size": [0, 80] },
      "children": [
        { "name": "way", "rect": { "anchor": "center", "pivot": [1, 0.5], "at": [-62, 0], "size": [152, 36] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_back", "raycastTarget": false } ],
          "children": [
            { "name": "done", "rect": { "anchor": "stretch", "margins": [3, 3, 3, 3] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_gold", "fill": "Horizontal", "fillAmount": 0, "raycastTarget": false } ] },
            { "name": "level", "rect": { "anchor": "center", "size": [0, 0] },
              "children": [
                { "use": "UI/Kit/Image", "name": "Van", "at": [0, 18], "size": [112, 112], "sprite": "UI/Sprites/Things/truck" },
                { "name": "Number", "rect": { "at": [17, 24], "size": [52, 52] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_white", "raycastTarget": false } ],
                  "children": [ { "use": "UI/Kit/Label", "name": "levelText", "anchor": "stretch", "margins": [6, 6, 6, 4], "fontSize": 32, "style": "DarkBrownText" } ] } ] } ] },
        { "name": "Sign", "rect": { "anchor": "center", "size": [124, 72] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/pill_grey", "raycastTarget": false } ],
          "children": [
            { "use": "UI/Kit/Label", "name": "requiredSales", "anchor": "stretch", "margins": [64, 8, 12, 8], "fontSize": 36, "style": "WhiteText" },
            { "use": "UI/Kit/Image", "name": "House", "anchor": "left", "at": [38, 2], "size": [60, 60], "sprite": "UI/Sprites/HUD/home" },
            { "name": "reached", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/pill_gold", "raycastTarget": false } ],
              "children": [ { "use": "UI/Kit/Label", "name": "reachedSales", "anchor": "stretch", "margins": [64, 8, 12, 8], "fontSize": 36, "style": "DarkBrownText" },
                            { "use": "UI/Kit/Image", "name": "Tick", "anchor": "left", "at": [38, 3], "size": [52, 52], "sprite": "UI/Sprites/UI/round_teal",
                              "children": [ { "use": "UI/Kit/Image", "name": "Sign", "at": [0, 2], "size": [32, 32], "sprite": "UI/Sprites/UI/sign_check" } ] } ] } ] },
        { "use": "UI/Road/RoadCard", "name": "card" },
        { "use": "UI/Road/RoadCard", "name": "premiumCard", "active": false, "pivot": [0.5, 1], "at": [0, -60], "scale": 0.7,
          "children": [ { "name": "String", "rect": { "anchor": "top", "pivot": [0.5, 0], "at": [0, -8], "size": [12, 48] }, "components": [ { "type": "Image", "color": "#8D765D", "raycastTarget": false } ] } ] } ] } ] }
