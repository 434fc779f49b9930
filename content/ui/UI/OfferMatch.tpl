{ "name": "OfferMatch", "rect": { "size": [800, 204] }, "components": [ "OfferMatchUIScript" ],
  "children": [
    { "name": "Unknown", "rect": { "anchor": "left", "at": [116, 0], "size": [216, 200] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "color": "#8FCFC8", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Silhouette", "size": [208, 168], "color": "#0C595238" },
        { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "text": "?", "fontSize": 92, "style": "WhiteText_Outline" } ] },
    { "name": "House", "rect": { "anchor": "left", "at": [684, 0], "size": [216, 200] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "targetIcon", "at": [0, 28], "size": [176, 120] },
        { "use": "UI/Kit/Label", "name": "targetLabel", "anchor": "stretchBottom", "at": [0, 32], "size": [-36, 44], "fontSize": 30 } ] },
    { "use": "UI/Kit/Label", "name": "Title", "anchor": "left", "at": [400, 82], "size": [320, 48], "fontSize": 36 },
    { "name": "bar", "rect": { "anchor": "left", "at": [400, -24], "size": [312, 36] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "raycastTarget": false } ],
      "children": [
        { "name": "Way", "rect": { "anchor": "stretch", "margins": [40, 0, 40, 0] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Stop", "anchor": "left", "size": [14, 14], "sprite": "UI/Sprites/UI/disc", "color": "#FFFFFFB0" },
            { "use": "UI/Kit/Image", "name": "Stop", "anchor": [0.25, 0.5, 0.25, 0.5], "size": [14, 14], "sprite": "UI/Sprites/UI/disc", "color": "#FFFFFFB0" },
            { "use": "UI/Kit/Image", "name": "Stop", "anchor": "center", "size": [14, 14], "sprite": "UI/Sprites/UI/disc", "color": "#FFFFFFB0" },
            { "use": "UI/Kit/Image", "name": "Stop", "anchor": [0.75, 0.5, 0.75, 0.5], "size": [14, 14], "sprite": "UI/Sprites/UI/disc", "color": "#FFFFFFB0" },
            { "use": "UI/Kit/Image", "name": "Stop", "anchor": "right", "size": [14, 14], "sprite": "UI/Sprites/UI/disc", "color": "#FFFFFFB0" },
            { "use": "UI/Kit/Image", "name": "houseArrow", "anchor": "left", "at": [0, -40], "size": [80, 80], "sprite": "UI/Sprites/UI/round_white",
              "children": [ { "use": "UI/Kit/Image", "name": "House", "anchor": "stretch", "margins": [10, 12, 10, 8], "sprite": "UI/Sprites/Things/house" } ] },
            { "use": "UI/Kit/Image", "name": "familyArrow", "anchor": "left", "at": [0, 44], "size": [80, 80], "sprite": "UI/Sprites/UI/round_white", "components": [ "CanvasGroup" ],
              "children": [
                { "name": "Face", "rect": { "anchor": "stretch", "margins": [7, 7, 7, 9] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#BFE3F2", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
                  "children": [ { "use": "UI/BuyerFaces", "name": "faces", "anchor": "stretch" } ] } ] } ] } ] },
    { "name": "familyResult", "rect": { "anchor": "stretch" }, "components": [ "CanvasGroup" ],
      "children": [
        { "name": "Wish", "rect": { "anchor": "left", "at": [116, 0], "size": [216, 200] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "familyIcon", "at": [0, 28], "size": [176, 120] },
            { "use": "UI/Kit/Label", "name": "familyLabel", "anchor": "stretchBottom", "at": [0, 32], "size": [-36, 44], "fontSize": 30 } ] },
        { "name": "verdict", "rect": { "anchor": "left", "at": [772, 76], "size": [64, 64] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Image", "name": "sign", "size": [40, 40] } ] } ] } ],
  "exposes": { "silhouette": "Unknown/Silhouette:sprite", "title": "Title:text", "titleKey": "Title:key" } }
