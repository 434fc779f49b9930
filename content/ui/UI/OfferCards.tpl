{ "name": "Cards", "rect": { "size": [1216, 592] },
  "components": [ "OfferGrid" ],
  "children": [
    { "name": "place0", "rect": { "at": [-398, -10], "size": [236, 280] }, "scale": 1.7, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "color": "#FFFFFF90", "raycastTarget": false } ] },
    { "name": "place1", "rect": { "at": [-55, 148], "size": [236, 280] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "color": "#FFFFFF90", "raycastTarget": false } ] },
    { "name": "place2", "rect": { "at": [199, 148], "size": [236, 280] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "color": "#FFFFFF90", "raycastTarget": false } ] },
    { "name": "place3", "rect": { "at": [453, 148], "size": [236, 280] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "color": "#FFFFFF90", "raycastTarget": false } ] },
    { "name": "place4", "rect": { "at": [-55, -148], "size": [236, 280] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "color": "#FFFFFF90", "raycastTarget": false } ] },
    { "name": "place5", "rect": { "at": [199, -148], "size": [236, 280] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "color": "#FFFFFF90", "raycastTarget": false } ] },
    { "name": "place6", "rect": { "at": [453, -148], "size": [236, 280] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "color": "#FFFFFF90", "raycastTarget": false } ] },
    { "use": "UI/OfferCard", "name": "offer" } ] }
