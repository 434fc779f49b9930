{ "name": "OfferMatch", "rect": { "size": [976, 204] }, "components": [ "OfferMatchUIScript" ],
  "children": [
    { "name": "Unknown", "rect": { "anchor": "left", "at": [128, 0], "size": [232, 200] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "text": "?", "fontSize": 64, "style": "GreyText" } ] },
    { "name": "House", "rect": { "anchor": "left", "at": [848, 0], "size": [232, 200] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "targetIcon", "at": [0, 28], "size": [176, 120] },
        { "use": "UI/Kit/Label", "name": "targetLabel", "anchor": "stretchBottom", "at": [0, 32], "size": [-36, 44], "fontSize": 30 } ] },
    { "use": "UI/Kit/Label", "name": "Title", "anchor": "left", "at": [488, 72], "size": [400, 48], "fontSize": 36 },
    { "name": "bar", "rect": { "anchor": "left", "at": [488, -24], "size": [400, 32] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [
        { "name": "Way", "rect": { "anchor": "stretch", "margins": [32, 0, 32, 0] },
          "children": [
            { "use": "UI/Kit/Image", "name": "houseArrow", "anchor": "left", "at": [0, -38], "size": [64, 64], "sprite": "UI/Sprites/Things/house" },
            { "use": "UI/Kit/Image", "name": "familyArrow", "anchor": "left", "at": [0, 38], "size": [64, 64], "sprite": "UI/Sprites/Things/people_2" } ] } ] },
    { "name": "familyResult", "rect": { "anchor": "stretch" }, "components": [ "CanvasGroup" ],
      "children": [
        { "name": "Wish", "rect": { "anchor": "left", "at": [128, 0], "size": [232, 200] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "familyIcon", "at": [0, 28], "size": [176, 120] },
            { "use": "UI/Kit/Label", "name": "familyLabel", "anchor": "stretchBottom", "at": [0, 32], "size": [-36, 44], "fontSize": 30 } ] },
        { "name": "verdict", "rect": { "anchor": "left", "at": [944, 76], "size": [64, 64] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Image", "name": "sign", "size": [40, 40] } ] } ] } ],
  "exposes": { "title": "Title:text", "titleKey": "Title:key" } }
