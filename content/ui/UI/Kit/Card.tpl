{ "name": "Card", "rect": { "size": [360, 440] },
  "components": [
    "CanvasGroup",
    { "type": "CMAnimUIObjectScript", "currentAppearType": "Button_Pop", "currentDisappearType": "Button_Pop" },
    { "type": "Animator", "controller": "UI/Kit/UIKit", "unscaled": true } ],
  "children": [
    { "name": "Base", "rect": { "anchor": "stretch" },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" } ] } ],
  "exposes": { "look": "Base:Image.sprite", "content": "Base:children" } }
