{ "name": "City", "rect": { "size": [330, 190] },
  "components": [
    { "type": "Image", "color": "#FFFFFF00" }, "Button", "BehindVeil",
    { "type": "WorldMapCityUIScript", "cityButton": ".", "cityName": "Sign", "progress": "Progress", "locked": "Locked", "sign": "Locked/Sign", "houseCardAnchor": "HouseCardAnchor", "blimpAnchor": "BlimpAnchor", "here": "Here", "player": "Here/Player" } ],
  "children": [
    { "name": "Locked", "rect": { "size": [10, 10] },
      "children": [
        { "use": "UI/Kit/Image", "name": "Shade", "at": [0, 40], "size": [780, 620], "sprite": "UI/Sprites/UI/glow", "color": "#00143C", "components": [ { "type": "Image", "keepsAspect": false }, { "type": "CanvasGroup", "alpha": 0.15 } ] },
        { "name": "Sign", "rect": { "at": [0, -122], "size": [256, 56] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/pill_cream", "raycastTarget": false }, "CanvasGroup" ],
          "children": [
            { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [52, 4, 22, 6], "fontSize": 28 },
            { "use": "UI/Kit/Image", "name": "Lock", "anchor": "left", "at": [20, 4], "size": [66, 66], "sprite": "UI/Sprites/HUD/lock" } ] } ] },
    { "name": "Sign", "rect": { "at": [0, -153], "size": [332, 164] }, "components": [ "CanvasGroup" ],
      "children": [
        { "name": "Tip", "turn": 45, "rect": { "anchor": "top", "at": [0, -8], "size": [36, 36] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "color": "#29AA9D", "raycastTarget": false } ] },
        { "name": "Wall", "rect": { "anchor": "stretch", "margins": [0, -66, 0, 36] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/signwall_below", "raycastTarget": false } ] },
        { "name": "Roof", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [14, 64] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/signroof_teal" } ],
          "children": [ { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [30, 14, 30, 3], "fontSize": 36, "font": "Quicksand Heavy", "style": "WhiteText_Outline", "capitals": true } ] } ] },
    { "name": "HouseCardAnchor", "rect": { "at": [0, -174], "size": [10, 10] } },
    { "name": "Progress", "use": "UI/World/MapProgress", "at": [0, -239] },
    { "name": "Here", "active": false, "rect": { "pivot": [0.5, 0], "at": [-236, -40], "size": [124, 142] },
      "children": [
        { "name": "Tip", "turn": 45, "rect": { "anchor": "bottom", "at": [0, 31], "size": [44, 44] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "color": "#F5683F", "raycastTarget": false } ] },
        { "name": "Disc", "rect": { "anchor": "top", "at": [0, -62], "size": [124, 124] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#F5683F", "raycastTarget": false } ] },
        { "use": "UI/Kit/Avatar", "name": "Player", "anchor": "top", "at": [0, -62], "size": [112, 112] } ] },
    { "name": "BlimpAnchor", "rect": { "at": [300, 245], "size": [10, 10] } } ],
  "exposes": { "title": [ "Sign/Roof/Title:text", "Locked/Sign/Title:text" ], "key": [ "Sign/Roof/Title:key", "Locked/Sign/Title:key" ] } }
