{ "name": "Screen", "active": false, "rect": { "anchor": "stretch" },
  "components": [
    "CanvasGroup",
    { "type": "CMAnimUIObjectScript", "currentAppearType": "Fade", "currentDisappearType": "Fade" },
    { "type": "Animator", "controller": "UI/Kit/UIPanel", "unscaled": true } ],
  "children": [
    { "name": "Panel", "rect": { "anchor": "stretch" },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_honey" } ],
      "children": [
        { "use": "UI/Kit/Header", "name": "Header" },
        { "name": "Content", "rect": { "anchor": "stretch", "margins": [36, 36, 36, 116] } },
        { "use": "UI/Kit/BackButton", "name": "BackButton", "anchor": "topLeft", "at": [40, -36], "onClick": "MenuUIScript.ShowHide(false)" } ] } ],
  "exposes": { "title": "Panel/Header:title", "key": "Panel/Header:key", "content": "Panel/Content:children", "onBack": "Panel/BackButton:Button.onClick" } }
