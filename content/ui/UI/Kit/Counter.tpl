{ "name": "Counter", "rect": { "size": [272, 76] },
  "components": [
    { "type": "CurrencyDisplay", "CurrencyAnimator": ".", "CurrencyButton": ".", "CurrencyText": "Base/Amount", "CurrencyImage": "Icon/Picture",
      "FillImage": "Base/Fill", "AddMoreImage": "Base/AddMore", "BarBackgroundColor": "Base", "IconBackgroundColor": null, "NotificationIcon": "Notification" },
    { "type": "Button", "targetGraphic": "Base", "onClick": "AudioComponent.PlaySound_Select" },
    "AudioComponent", "CanvasGroup",
    { "type": "Animator", "controller": "UI/Kit/Counter", "unscaled": true } ],
  "children": [
    { "name": "Base", "rect": { "anchor": "stretch", "margins": [28, 8, 0, 8] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white" }, "ImageColorHelper" ],
      "children": [
        { "name": "Well", "rect": { "anchor": "stretch", "margins": [5, 5, 5, 5] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ] },
        { "name": "Fill", "rect": { "anchor": "stretch", "margins": [5, 5, 5, 5] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_gold", "fill": "Horizontal", "fillAmount": 0, "raycastTarget": false } ] },
        { "use": "UI/Kit/Label", "name": "Amount", "anchor": "stretch", "margins": [52, 2, 56, 2], "text": "0", "fontSize": 36, "font": "Quicksand Heavy", "style": "WhiteText_Outline", "components": [ { "type": "Text", "wraps": false } ] },
        { "name": "AddMore", "rect": { "anchor": "right", "at": [-28, 1], "size": [50, 50] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_teal", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Image", "name": "Plus", "anchor": "stretch", "margins": [10, 12, 10, 8], "sprite": "UI/Sprites/UI/sign_plus" } ] } ] },
    { "name": "Icon", "rect": { "anchor": "left", "at": [34, 2], "size": [92, 92] },
      "children": [ { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "sprite": "UI/Sprites/Misc/icon_capital" } ] },
    { "name": "Notification", "active": false, "rect": { "anchor": "topRight", "at": [-8, -8], "size": [44, 44] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_coral", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "Mark", "anchor": "stretch", "margins": [0, 5, 0, 0], "text": "!", "fontSize": 32, "style": "WhiteText" } ] } ],
  "exposes": { "icon": "Icon/Picture:Image.sprite", "fill": "Base/Fill:Image.sprite" } }
