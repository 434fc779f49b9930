{ "name": "RoadStop", "rect": { "size": [460, 706] },
  "components": [ "ProgressionRoadStop" ],
  "children": [
    { "name": "line", "rect": { "anchor": "stretchMiddle", "at": [0, -150], "size": [0, 80] },
      "children": [
        { "use": "UI/Road/RoadCard", "name": "card", "anchor": "center", "pivot": [0.5, 0], "at": [0, 92] },
        { "use": "UI/Road/RoadCard", "name": "premiumCard", "active": false, "pivot": [0.5, 1], "at": [0, -84], "scale": 0.5, "change": { "reward/rewardText": { "fontSize": 46 } } },
        { "name": "spot", "rect": { "anchor": "left", "at": [80, 0], "size": [0, 0] },
          "children": [
            { "name": "onward", "active": false, "rect": { "pivot": [0, 0.5], "at": [0, -14], "size": [800, 176] },
              "children": [
                { "use": "UI/Kit/Image", "name": "Near", "anchor": [0, 0, 0.5, 1], "size": [0, 0], "sprite": "UI/Sprites/Scenes/road", "keepsAspect": false },
                { "use": "UI/Kit/Image", "name": "Far", "anchor": [0.5, 0, 1, 1], "size": [0, 0], "sprite": "UI/Sprites/Scenes/road", "keepsAspect": false } ] },
            { "name": "way", "rect": { "pivot": [1, 0.5], "at": [0, -14], "size": [152, 176] },
              "components": [ { "type": "Image", "sprite": "UI/Sprites/Scenes/road", "raycastTarget": false } ],
              "children": [
                { "name": "done", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/Scenes/road_done", "fill": "Horizontal", "fillAmount": 0, "raycastTarget": false } ] } ] },
            { "name": "Sign", "rect": { "at": [0, 58], "size": [168, 84] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/strip", "raycastTarget": false } ],
              "children": [
                { "name": "reached", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold", "raycastTarget": false } ] },
                { "name": "Sales", "rect": { "anchor": "right", "pivot": [1, 0.5], "size": [168, 84] },
                  "children": [
                    { "use": "UI/Kit/Image", "name": "House", "anchor": "left", "at": [48, 4], "size": [78, 78], "sprite": "UI/Sprites/HUD/home" },
                    { "use": "UI/Kit/Label", "name": "requiredSales", "anchor": "left", "at": [116, 2], "size": [72, 64], "fontSize": 48, "font": "Quicksand Heavy", "style": "DarkBrownText" } ] },
                { "use": "UI/Kit/Label", "name": "rewardName", "anchor": "stretch", "margins": [24, 8, 166, 6], "fontSize": 30, "font": "Quicksand Heavy" } ] },
            { "name": "drive", "rect": { "pivot": [1, 0.5], "at": [0, -14], "size": [152, 176] },
              "children": [
                { "name": "level", "rect": { "anchor": "center", "size": [0, 0] },
                  "children": [
                    { "use": "UI/Kit/Image", "name": "Van", "at": [0, 14], "size": [144, 144], "scale": [-1, 1, 1], "sprite": "UI/Sprites/Things/truck" },
                    { "name": "Number", "rect": { "at": [-21, 24], "size": [60, 60] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_white", "raycastTarget": false } ],
                      "children": [ { "use": "UI/Kit/Label", "name": "levelText", "anchor": "stretch", "margins": [6, 6, 6, 4], "fontSize": 32, "style": "DarkBrownText" } ] } ] } ] } ] } ] } ] }
