{ "use": "UI/Kit/Card", "name": "Skill", "size": [312, 304],
  "components": [ { "type": "TechTreeIconScript", "button": "Base" } ],
  "change": { "Base": {
    "components": [ { "type": "Button", "targetGraphic": ".", "looks": { "pressed": "#DDDDDD", "disabled": "#EEE6DA" }, "onClick": "CMAnimUIObjectScript.PlayTappedAnimation" } ],
    "children": [
      { "name": "ground", "rect": { "anchor": "stretch", "margins": [8, 112, 8, 8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, "RowTint", "CanvasGroup" ] },
      { "use": "UI/Kit/Image", "name": "Shade", "anchor": "top", "at": [0, -172], "size": [230, 44], "sprite": "UI/Sprites/UI/glow", "color": "#4A37287A", "keepsAspect": false },
      { "use": "UI/Kit/Image", "name": "icon", "anchor": "top", "at": [0, -90], "size": [200, 200] },
      { "use": "UI/Kit/Image", "name": "locked", "anchor": "topRight", "at": [-44, -46], "size": [68, 68], "sprite": "UI/Sprites/HUD/lock" },
      { "use": "UI/Kit/Image", "name": "Store", "anchor": "topLeft", "at": [48, -46], "size": [68, 68], "sprite": "UI/Sprites/HUD/cart" },
      { "use": "UI/Kit/Label", "name": "skillName", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 66], "size": [-24, 46], "fontSize": 36, "font": "Quicksand Heavy" },
      { "use": "UI/Kit/Bar", "name": "progressBar", "anchor": "bottom", "at": [0, 28], "size": [500, 44], "scale": 0.4,
        "change": { "ProgressBarText": { "margins": [0, 46, 0, -82], "fontSize": 70, "font": "Quicksand", "style": "GreyText" } } },
      { "use": "UI/Kit/Label", "name": "tooltipText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 14], "size": [-20, 54], "fontSize": 28, "style": "GreyText" } ] } },
  "children": [ { "use": "UI/Kit/Badge", "name": "notification", "at": [-30, -30], "size": [60, 60] } ] }
