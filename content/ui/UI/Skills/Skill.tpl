{ "use": "UI/Kit/Card", "name": "Skill", "size": [240, 300],
  "components": [ { "type": "TechTreeIconScript", "button": "Base" } ],
  "change": { "Base": {
    "components": [ { "type": "Button", "targetGraphic": ".", "looks": { "pressed": "#DDDDDD", "disabled": "#EEE6DA" }, "onClick": "CMAnimUIObjectScript.PlayTappedAnimation" } ],
    "children": [
      { "name": "ground", "rect": { "anchor": "stretch", "margins": [8, 126, 8, 8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" }, "RowTint", "CanvasGroup" ],
        "children": [
          { "use": "UI/Kit/Image", "name": "Light", "at": [0, 24], "size": [320, 280], "sprite": "UI/Sprites/UI/glow", "color": "#FFFFFFB0", "keepsAspect": false },
          { "name": "Floor", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "size": [0, 48] }, "components": [ { "type": "Image", "color": "#DDA66C", "raycastTarget": false } ] },
          { "name": "Skirting", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 48], "size": [0, 10] }, "components": [ { "type": "Image", "color": "#FFF8EC", "raycastTarget": false } ] },
          { "use": "UI/Kit/Image", "name": "Shade", "anchor": "bottom", "at": [0, 22], "size": [190, 40], "sprite": "UI/Sprites/UI/glow", "color": "#4A372890", "keepsAspect": false } ] },
      { "use": "UI/Kit/Image", "name": "icon", "anchor": "top", "at": [8, -92], "size": [156, 156] },
      { "use": "UI/Kit/Image", "name": "locked", "anchor": "topRight", "at": [-40, -42], "size": [60, 60], "sprite": "UI/Sprites/HUD/lock" },
      { "use": "UI/Kit/Image", "name": "Store", "anchor": "topLeft", "at": [42, -42], "size": [60, 60], "sprite": "UI/Sprites/HUD/cart" },
      { "use": "UI/Kit/Label", "name": "skillName", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 80], "size": [-48, 42], "fontSize": 32, "font": "Quicksand Heavy" },
      { "use": "UI/Kit/Label", "name": "tooltipText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 20], "size": [-36, 60], "fontSize": 28, "style": "GreyText" } ] } },
  "children": [
    { "name": "news", "active": false, "rect": { "anchor": "stretch", "margins": [-9, -7, -9, -11] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/frame_gold", "raycastTarget": false } ] },
    { "name": "progressBar", "rect": { "anchor": "stretch" }, "components": [ { "type": "UIProgressBar", "ProgressBarImage": "medal/ProgressBarImage" } ],
      "children": [
        { "name": "medal", "rect": { "anchor": "topLeft", "at": [40, -38], "size": [92, 92] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_white", "raycastTarget": false } ],
          "children": [
            { "name": "ProgressBarImage", "rect": { "anchor": "stretch", "margins": [4, 6, 4, 2] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ring_large", "color": "#1FA597", "fill": "Radial", "fillAmount": 0.3, "raycastTarget": false } ] },
            { "use": "UI/Kit/Image", "name": "Coin", "at": [0, 2], "size": [68, 68], "sprite": "UI/Sprites/UI/round_gold" },
            { "use": "UI/Kit/Label", "name": "level", "at": [0, 3], "size": [52, 56], "fontSize": 42, "font": "Quicksand Heavy", "style": "DarkBrownText" } ] },
        { "use": "UI/Kit/Label", "name": "ProgressBarText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 38], "size": [-32, 38], "fontSize": 28, "style": "GreyText" } ] },
    { "use": "UI/Kit/Badge", "name": "notification", "at": [-22, -22], "size": [60, 60] } ] }
