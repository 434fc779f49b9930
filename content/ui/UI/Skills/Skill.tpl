{ "use": "UI/Kit/Card", "name": "Skill", "size": [264, 304],
  "components": [ { "type": "TechTreeIconScript", "button": "Base" } ],
  "change": { "Base": {
    "components": [ { "type": "Button", "targetGraphic": ".", "looks": { "pressed": "#DDDDDD", "disabled": "#EEE6DA" }, "onClick": "CMAnimUIObjectScript.PlayTappedAnimation" } ],
    "children": [
      { "name": "ground", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -8], "size": [-16, 182] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, "RowTint" ] },
      { "use": "UI/Kit/Image", "name": "Shade", "anchor": "top", "at": [0, -174], "size": [190, 40], "sprite": "UI/Sprites/UI/glow", "color": "#4A37287A", "keepsAspect": false },
      { "use": "UI/Kit/Image", "name": "icon", "anchor": "top", "at": [0, -96], "size": [190, 190] },
      { "use": "UI/Kit/Image", "name": "locked", "anchor": "topRight", "at": [-40, -42], "size": [64, 64], "sprite": "UI/Sprites/HUD/lock" },
      { "use": "UI/Kit/Image", "name": "Store", "anchor": "topLeft", "at": [44, -42], "size": [64, 64], "sprite": "UI/Sprites/HUD/cart" },
      { "use": "UI/Kit/Label", "name": "skillName", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 68], "size": [-20, 44], "fontSize": 32, "font": "Quicksand Heavy" },
      { "use": "UI/Kit/Bar", "name": "progressBar", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 22], "size": [-36, 44] },
      { "use": "UI/Kit/Label", "name": "tooltipText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 18], "size": [-20, 52], "fontSize": 23, "style": "GreyText" } ] } },
  "children": [ { "use": "UI/Kit/Badge", "name": "notification", "at": [-30, -30], "size": [60, 60] } ] }
