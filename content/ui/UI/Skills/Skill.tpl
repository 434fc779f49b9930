{ "use": "UI/Kit/Card", "name": "Skill", "size": [312, 304],
  "components": [ { "type": "TechTreeIconScript", "button": "Base" } ],
  "change": { "Base": {
    "components": [ { "type": "Button", "targetGraphic": ".", "looks": { "pressed": "#DDDDDD", "disabled": "#EEE6DA" }, "onClick": "CMAnimUIObjectScript.PlayTappedAnimation" } ],
    "children": [
      { "name": "ground", "rect": { "anchor": "stretch", "margins": [8, 132, 8, 8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" }, "RowTint", "CanvasGroup" ],
        "children": [
          { "use": "UI/Kit/Image", "name": "Light", "at": [0, 24], "size": [340, 260], "sprite": "UI/Sprites/UI/glow", "color": "#FFFFFFB0", "keepsAspect": false },
          { "name": "Floor", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "size": [0, 48] }, "components": [ { "type": "Image", "color": "#DDA66C", "raycastTarget": false } ] },
          { "name": "Skirting", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 48], "size": [0, 10] }, "components": [ { "type": "Image", "color": "#FFF8EC", "raycastTarget": false } ] },
          { "use": "UI/Kit/Image", "name": "Shade", "anchor": "bottom", "at": [0, 22], "size": [240, 44], "sprite": "UI/Sprites/UI/glow", "color": "#4A372890", "keepsAspect": false } ] },
      { "use": "UI/Kit/Image", "name": "icon", "anchor": "top", "at": [0, -78], "size": [186, 186] },
      { "use": "UI/Kit/Image", "name": "locked", "anchor": "topRight", "at": [-44, -46], "size": [68, 68], "sprite": "UI/Sprites/HUD/lock" },
      { "use": "UI/Kit/Image", "name": "Store", "anchor": "topLeft", "at": [48, -46], "size": [68, 68], "sprite": "UI/Sprites/HUD/cart" },
      { "use": "UI/Kit/Label", "name": "skillName", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 84], "size": [-24, 46], "fontSize": 36, "font": "Quicksand Heavy" },
      { "use": "UI/Kit/Bar", "name": "progressBar", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 24], "size": [-56, 26],
        "change": { "ProgressBarImage": { "margins": [4, 4, 4, 4] }, "ProgressBarText": { "margins": [0, 25, 0, -35] } } },
      { "use": "UI/Kit/Label", "name": "tooltipText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 18], "size": [-32, 66], "fontSize": 28, "style": "GreyText" } ] } },
  "children": [
    { "name": "news", "active": false, "rect": { "anchor": "stretch", "margins": [-9, -7, -9, -11] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/frame_gold", "raycastTarget": false } ] },
    { "use": "UI/Kit/Badge", "name": "notification", "at": [-30, -30], "size": [60, 60] } ] }
