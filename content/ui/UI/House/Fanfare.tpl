{ "name": "Fanfare", "rect": { "anchor": "stretch" },
  "components": [ "CanvasGroup", { "type": "Animator", "controller": "UI/House/Fanfare" }, "HouseFanfares" ],
  "children": [
    { "use": "UI/Kit/Backdrop", "components": [ "CanvasGroup" ] },
    { "use": "UI/Kit/Image", "name": "Rays", "at": [0, 90], "size": [1400, 1400], "sprite": "UI/Sprites/UI/rays", "color": "#FFE08A70" },
    { "name": "Card", "rect": { "size": [860, 620] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream" } ],
      "children": [
        { "use": "UI/Kit/Header", "name": "Roof", "look": "UI/Sprites/UI/header_gold", "change": { "Title": { "name": "titleText", "style": "DarkBrownText", "fontSize": 58 } } },
        { "use": "UI/Kit/Image", "name": "Glow", "anchor": "top", "at": [0, -290], "size": [460, 380], "sprite": "UI/Sprites/UI/glow_gold" },
        { "use": "UI/Kit/Image", "name": "icon", "anchor": "top", "at": [0, -284], "size": [480, 380] },
        { "use": "UI/Kit/Label", "name": "bodyText", "anchor": "stretchBottom", "at": [0, 92], "size": [-96, 104], "fontSize": 44 } ] },
    { "use": "VFX/UI_Confetti", "name": "Confetti", "at": [0, 40] } ] }
