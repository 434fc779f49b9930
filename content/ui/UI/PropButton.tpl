{ "use": "UI/Kit/Card", "name": "PropButton", "size": [240, 304],
  "components": [ { "type": "PropButtonScript", "button": "Base", "price": "lockedBackground/Label" } ],
  "change": { "Base": {
    "components": [ { "type": "Button", "targetGraphic": ".", "looks": { "pressed": "#DDDDDD" }, "onClick": "CMAnimUIObjectScript.PlayTappedAnimation" } ],
    "children": [
      { "name": "Garden", "rect": { "anchor": "stretch", "margins": [8, 84, 8, 8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#BFE6F7", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
        "children": [
          { "use": "UI/Kit/Image", "name": "Lawn", "anchor": "bottom", "at": [0, 12], "size": [420, 176], "sprite": "UI/Sprites/UI/disc", "color": "#A5D67B", "keepsAspect": false },
          { "use": "UI/Kit/Image", "name": "Shade", "anchor": "bottom", "at": [0, 34], "size": [200, 52], "sprite": "UI/Sprites/UI/glow", "color": "#2F5A1EB0", "keepsAspect": false } ] },
      { "use": "UI/Kit/Image", "name": "chosen", "active": false, "anchor": "stretch", "margins": [-4, -4, -4, -4], "sprite": "UI/Sprites/UI/frame_gold", "components": [ { "type": "Image", "keepsAspect": false } ] },
      { "use": "UI/Kit/Image", "name": "icon", "anchor": "top", "at": [0, -100], "size": [196, 180] },
      { "use": "UI/Kit/Label", "name": "techName", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 18], "size": [-28, 60], "fontSize": 30, "font": "Quicksand Heavy" } ] } },
  "children": [
    { "use": "UI/Kit/PriceTag", "name": "lockedBackground", "active": false, "anchor": "bottom", "at": [0, 106], "size": [140, 48], "icon": "UI/Sprites/Things/heart", "fontSize": 30 },
    { "use": "UI/Kit/RoundButton", "name": "infoButton", "active": false, "anchor": "topRight", "at": [-34, -34], "size": [76, 76], "iconSize": [52, 52], "icon": "UI/Sprites/HUD/info" },
    { "use": "UI/Kit/Badge", "name": "notification", "anchor": "topLeft", "at": [20, -20] } ] }
