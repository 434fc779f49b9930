{ "name": "Popup", "active": false, "rect": { "anchor": "stretch", "margins": [0, -52, 0, 52] },
  "components": [
    "CanvasGroup",
    { "type": "CMAnimUIObjectScript", "currentAppearType": "Panel_Pop", "currentDisappearType": "Panel_Pop" },
    { "type": "Animator", "controller": "UI/Kit/UIPanel", "unscaled": true } ],
  "children": [
    { "use": "UI/Kit/Backdrop", "name": "Shade", "rect": { "anchor": "center", "size": [5000, 5000] }, "components": [
      { "type": "Veil", "sparesBalances": true },
      { "type": "Button", "enabled": false, "looks": { "pressed": "#FFFFFF", "disabled": "#FFFFFF" }, "onClick": [ "AudioComponent.PlaySound_Close", "MenuUIScript.ShowHide(false)" ] }, "AudioComponent" ] },
    { "name": "Panel", "rect": { "size": [960, 760] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_honey" } ],
      "children": [
        { "use": "UI/Kit/Header", "name": "Header" },
        { "name": "Content", "rect": { "anchor": "stretch", "margins": [36, 36, 36, 116] } },
        { "use": "UI/Kit/CloseButton", "name": "CloseButton", "anchor": "topRight", "at": [-40, -36], "onClick": "MenuUIScript.ShowHide(false)" } ] } ],
  "exposes": { "title": "Panel/Header:title", "key": "Panel/Header:key", "content": "Panel/Content:children", "panelSize": "Panel:rect.size", "closesByTapOutside": "Shade:Button.enabled" } }
