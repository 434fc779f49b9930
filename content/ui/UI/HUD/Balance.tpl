{ "name": "Balance", "rect": { "size": [220, 88] },
  "components": [
    { "type": "CurrencyDisplay", "CurrencyAnimator": ".", "CurrencyButton": ".", "CurrencyText": "Base/Amount", "CurrencyImage": "Icon/Picture", "FillImage": "Base/Line/Fill", "AddMoreImage": "Base/AddMore" },
    { "type": "Button", "targetGraphic": "Base", "looks": { "disabled": "#FFFFFF" }, "onClick": "AudioComponent.PlaySound_Select" },
    "AudioComponent", "CanvasGroup",
    { "type": "Animator", "controller": "UI/Kit/Counter", "unscaled": true } ],
  "children": [
    { "name": "Base", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "color": "#FFFFFF00" } ],
      "children": [
        { "use": "UI/Kit/Label", "name": "Amount", "anchor": "stretch", "margins": [76, 16, 44, 16], "text": "0", "fontSize": 34, "font": "Quicksand Heavy", "align": "MiddleLeft" },
        { "name": "Line", "active": false, "rect": { "anchor": "stretchBottom", "at": [0, 20], "size": [0, 6], "margins": [76, 0, 52, 0] }, "components": [ { "type": "Image", "color": "#E6D3B4", "raycastTarget": false } ],
          "children": [ { "name": "Fill", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "color": "#2E9FF0", "fill": "Horizontal", "fillAmount": 0, "raycastTarget": false } ] } ] },
        { "name": "AddMore", "rect": { "anchor": "right", "at": [-24, 0], "size": [36, 36] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_teal", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Image", "name": "Plus", "anchor": "stretch", "margins": [8, 9, 8, 7], "sprite": "UI/Sprites/UI/sign_plus" } ] } ] },
    { "name": "Icon", "rect": { "anchor": "left", "at": [38, 0], "size": [64, 64] },
      "children": [ { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "sprite": "UI/Sprites/Misc/icon_capital" } ] } ],
  "exposes": { "icon": "Icon/Picture:Image.sprite", "fill": "Base/Line/Fill:Image.color" } }
