{ "name": "Workers", "rect": { "size": [232, 76] },
  "components": [
    { "type": "WorkersDisplay", "background": "Base", "workersAnimator": ".", "workersButton": ".", "workersText": "Base/Amount" },
    { "type": "Button", "targetGraphic": "Base", "looks": { "disabled": "#FFFFFF" }, "onClick": "WorkersDisplay.OnWorkersButtonTapped" },
    "CanvasGroup",
    { "type": "Animator", "controller": "UI/HUD/Workers" } ],
  "children": [
    { "name": "Base", "rect": { "anchor": "stretch", "margins": [28, 8, 0, 8] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white" }, "ImageColorHelper" ],
      "children": [
        { "name": "Well", "rect": { "anchor": "stretch", "margins": [5, 5, 5, 5] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ] },
        { "use": "UI/Kit/Label", "name": "Amount", "anchor": "stretch", "margins": [76, 2, 14, 2], "text": "0/0", "fontSize": 36, "font": "Quicksand Heavy", "style": "WhiteText_Outline" } ] },
    { "name": "Icon", "rect": { "anchor": "left", "at": [34, 2], "size": [92, 92] },
      "children": [ { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "sprite": "UI/Sprites/Store Icons/icon_worker_thumb_up" } ] },
    { "name": "BonusWorkerPanel", "active": false, "rect": { "anchor": "bottom", "pivot": [0.5, 1], "at": [0, 8], "size": [160, 44] },
      "children": [
        { "name": "BonusWorkerVFX", "active": false, "rect": { "anchor": "stretch", "margins": [-24, -20, -24, -20] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/glow_gold", "raycastTarget": false } ] },
        { "name": "AddOneButton", "rect": { "at": [-44, 42], "size": [60, 40] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_teal", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Label", "name": "Sign", "anchor": "stretch", "margins": [6, 2, 6, 2], "text": "+1", "fontSize": 30, "style": "WhiteText" } ] },
        { "name": "TimerPanel", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_gold", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Label", "name": "TimerText", "anchor": "stretch", "margins": [12, 2, 12, 2], "fontSize": 30, "style": "DarkBrownText" } ] } ] } ] }
