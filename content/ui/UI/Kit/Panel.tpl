{ "name": "Panel", "rect": { "size": [800, 600] },
  "components": [
    "CanvasGroup",
    { "type": "CMAnimUIObjectScript", "currentAppearType": "Panel_Pop", "currentDisappearType": "Panel_Pop" },
    { "type": "Animator", "controller": "UI/Kit/UIPanel", "unscaled": true } ],
  "children": [
    { "name": "Panel", "rect": { "anchor": "stretch" },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_honey" } ] } ],
  "exposes": { "look": "Panel:Image.sprite" } }
