{ "use": "UI/Kit/Card", "name": "Skill", "size": [264, 300],
  "components": [ { "type": "TechTreeIconScript", "button": "Base" } ],
  "change": { "Base": {
    "components": [ { "type": "Button", "targetGraphic": ".", "looks": { "pressed": "#DDDDDD", "disabled": "#EEE6DA" }, "onClick": "CMAnimUIObjectScript.PlayTappedAnimation" } ],
    "children": [
      { "name": "progressBar", "rect": { "anchor": "top", "at": [0, -96], "size": [172, 172] },
        "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#BFE9E0", "raycastTarget": false }, "UIProgressBar" ],
        "children": [
          { "use": "UI/Kit/Image", "name": "ProgressBarImage", "anchor": "stretch", "sprite": "UI/Sprites/UI/ring_large", "color": "#1FB0A2", "components": [ { "type": "Image", "fill": "Radial", "fillAmount": 0.6 } ] },
          { "name": "Plate", "rect": { "anchor": "bottom", "at": [0, -74], "size": [140, 40] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "color": "#147E74", "raycastTarget": false } ],
            "children": [ { "use": "UI/Kit/Label", "name": "ProgressBarText", "anchor": "stretch", "margins": [12, 4, 12, 4], "fontSize": 28, "style": "WhiteText" } ] } ] },
      { "use": "UI/Kit/Image", "name": "icon", "anchor": "top", "at": [0, -90], "size": [156, 156] },
      { "use": "UI/Kit/Image", "name": "locked", "anchor": "topRight", "at": [-36, -38], "size": [56, 56], "sprite": "UI/Sprites/HUD/lock" },
      { "use": "UI/Kit/Image", "name": "Store", "anchor": "top", "at": [-68, -40], "size": [64, 64], "sprite": "UI/Sprites/HUD/cart" },
      { "use": "UI/Kit/Label", "name": "skillName", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 86], "size": [-20, 46], "fontSize": 32 },
      { "use": "UI/Kit/Label", "name": "tooltipText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 24], "size": [-20, 64], "fontSize": 25, "style": "GreyText" } ] } },
  "children": [ { "use": "UI/Kit/Badge", "name": "notification", "at": [-36, -38] } ] }
