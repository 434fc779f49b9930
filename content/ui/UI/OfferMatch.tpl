{ "name": "OfferMatch", "rect": { "size": [720, 152] }, "components": [ "OfferMatchUIScript" ],
  "children": [
    { "name": "familyResult", "rect": { "anchor": "left", "at": [92, 0], "size": [168, 152] }, "components": [ "CanvasGroup" ],
      "children": [
        { "use": "UI/Kit/Image", "name": "familyIcon", "at": [0, 22], "size": [120, 72] },
        { "use": "UI/Kit/Label", "name": "familyLabel", "at": [0, -42], "size": [168, 40], "fontSize": 25 } ] },
    { "name": "bar", "rect": { "anchor": "center", "size": [296, 28] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "houseArrow", "anchor": "left", "at": [0, -36], "size": [60, 60], "sprite": "UI/Sprites/Things/house" },
        { "use": "UI/Kit/Image", "name": "familyArrow", "anchor": "left", "at": [0, 38], "size": [60, 60], "sprite": "UI/Sprites/Things/people_2" } ] },
    { "use": "UI/Kit/Image", "name": "targetIcon", "anchor": "right", "at": [-92, 22], "size": [120, 72] },
    { "use": "UI/Kit/Label", "name": "targetLabel", "anchor": "right", "at": [-92, -42], "size": [168, 40], "fontSize": 25 } ] }
