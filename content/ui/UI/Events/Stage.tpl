{ "name": "Stage", "active": false, "rect": { "anchor": "stretch" },
  "components": [
    "CanvasGroup",
    { "type": "CMAnimUIObjectScript", "currentAppearType": "Fade", "currentDisappearType": "Fade" },
    { "type": "Animator", "controller": "UI/Kit/UIPanel", "unscaled": true } ],
  "children": [
    { "name": "backgroundTap", "rect": { "size": [5000, 5000] }, "components": [ { "type": "Image", "color": "#2E2118FB" }, "Veil", { "type": "Button", "looks": { "pressed": "#FFFFFF", "disabled": "#FFFFFF" } } ] },
    { "use": "UI/Kit/Workshop" },
    { "name": "Panel", "rect": { "anchor": "stretch" } },
    { "use": "UI/Kit/Label", "name": "tapHint", "anchor": "bottom", "at": [0, 60], "size": [1300, 72], "fontSize": 52, "style": "WhiteText_Outline", "text": "TAP TO CONTINUE", "key": "crate_continue_hint" } ],
  "exposes": { "content": "Panel:children", "onTap": "backgroundTap:Button.onClick" } }
