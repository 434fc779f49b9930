{ "use": "UI/Kit/Card", "name": "Skill", "size": [264, 308],
  "components": [ { "type": "TechTreeIconScript", "button": "Base" } ],
  "change": { "Base": {
    "components": [ { "type": "Button", "targetGraphic": ".", "looks": { "pressed": "#DDDDDD", "disabled": "#EEE6DA" }, "onClick": "CMAnimUIObjectScript.PlayTappedAnimation" } ],
    "children": [
      { "use": "UI/Kit/Image", "name": "icon", "anchor": "top", "at": [0, -84], "size": [132, 132] },
      { "use": "UI/Kit/Image", "name": "locked", "anchor": "top", "at": [52, -124], "size": [52, 52], "sprite": "UI/Sprites/HUD/lock" },
      { "use": "UI/Kit/Image", "name": "Store", "anchor": "top", "at": [-68, -40], "size": [64, 64], "sprite": "UI/Sprites/HUD/cart" },
      { "use": "UI/Kit/Label", "name": "skillName", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 96], "size": [-28, 48], "fontSize": 30 },
      { "use": "UI/Kit/Bar", "name": "progressBar", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 28], "size": [-40, 48] },
      { "use": "UI/Kit/Label", "name": "tooltipText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 16], "size": [-24, 80], "fontSize": 26, "style": "GreyText" } ] } },
  "children": [ { "use": "UI/Kit/Badge", "name": "notification" } ] }
