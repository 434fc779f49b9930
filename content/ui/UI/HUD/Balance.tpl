{ "name": "Balance", "rect": { "size": [188, 80] },
  "components": [
    { "type": "CurrencyDisplay", "CurrencyAnimator": ".", "CurrencyButton": ".", "CurrencyText": "Base/Amount", "CurrencyImage": "Icon/Picture", "FillImage": "Base/Line/Fill", "AddMoreImage": "Base/AddMore" },
    { "type": "Button", "targetGraphic": "Base", "looks": { "disabled": "#FFFFFF" }, "onClick": "AudioComponent.PlaySound_Select" },
    "AudioComponent", "CanvasGroup",
    { "type": "Animator", "controller": "UI/Kit/Counter", "unscaled": true } ],
  "children": [
    { "name": "Base", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "color": "#FFFFFF00" } ],
      "children": [
        { "use": "UI/Kit/Label", "name": "Amount", "anchor": "stretch", "margins": [62, 12, 34, 12], "text": "0", "fontSize": 32, "font": "Quicksand Heavy", "align": "MiddleLeft", "components": [ { "type": "Text", "wraps": false } ] },
        { "name": "Line", "active": false, "rect": { "anchor": "stretchBottom", "at": [0, 18], "size": [0, 5], "margins": [62, 0, 40, 0] }, "components": [ { "type": "Image", "color": "#E6D3B4", "raycastTarget": false } ],
          "children": [ { "name": "Fill", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "color": "#2E9FF0", "fill": "Horizontal", "fillAmount": 0, "raycastTarget": false } ] } ] },
        { "name": "AddMore", "rect": { "anchor": "right", "at": [-18, 0], "size": [24, 24] },
          "children": [ { "use": "UI/Kit/Image", "name": "Plus", "anchor": "stretch", "sprite": "UI/Sprites/UI/sign_plus", "color": "#2BA59A" } ] } ] },
    { "name": "Icon", "rect": { "anchor": "left", "at": [32, 0], "size": [50, 50] },
      "children": [ { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "sprite": "UI/Sprites/Misc/icon_capital" } ] } ],
  "exposes": { "icon": "Icon/Picture:Image.sprite", "fill": "Base/Line/Fill:Image.color" } }
