{ "name": "OfferMatch", "rect": { "size": [728, 150] }, "components": [ "OfferMatchUIScript" ],
  "children": [
    { "name": "Unknown", "rect": { "anchor": "left", "at": [88, 0], "size": [168, 144] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "text": "?", "fontSize": 64, "style": "GreyText" } ] },
    { "name": "House", "rect": { "anchor": "left", "at": [556, 0], "size": [168, 144] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "targetIcon", "at": [0, 20], "size": [128, 80] },
        { "use": "UI/Kit/Label", "name": "targetLabel", "anchor": "stretchBottom", "at": [0, 26], "size": [-12, 40], "fontSize": 28 } ] },
    { "use": "UI/Kit/Label", "name": "Title", "anchor": "left", "at": [322, 58], "size": [272, 32], "fontSize": 26 },
    { "name": "bar", "rect": { "anchor": "left", "at": [322, -16], "size": [232, 24] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "houseArrow", "anchor": "left", "at": [0, -30], "size": [46, 46], "sprite": "UI/Sprites/Things/house" },
        { "use": "UI/Kit/Image", "name": "familyArrow", "anchor": "left", "at": [0, 30], "size": [46, 46], "sprite": "UI/Sprites/Things/people_2" } ] },
    { "name": "familyResult", "rect": { "anchor": "stretch" }, "components": [ "CanvasGroup" ],
      "children": [
        { "name": "Wish", "rect": { "anchor": "left", "at": [88, 0], "size": [168, 144] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "familyIcon", "at": [0, 20], "size": [128, 80] },
            { "use": "UI/Kit/Label", "name": "familyLabel", "anchor": "stretchBottom", "at": [0, 26], "size": [-12, 40], "fontSize": 28 } ] },
        { "name": "verdict", "rect": { "anchor": "left", "at": [686, 0], "size": [68, 68] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Image", "name": "sign", "size": [44, 44] } ] } ] } ],
  "exposes": { "title": "Title:text", "titleKey": "Title:key" } }
