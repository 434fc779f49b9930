{ "name": "Workers", "rect": { "size": [172, 80] },
  "components": [
    { "type": "WorkersDisplay", "workersAnimator": ".", "workersButton": ".", "workersText": "Base/Amount" },
    { "type": "Button", "targetGraphic": "Base", "looks": { "disabled": "#FFFFFF" }, "onClick": "WorkersDisplay.OnWorkersButtonTapped" },
    "CanvasGroup",
    { "type": "Animator", "controller": "UI/HUD/Workers" } ],
  "children": [
    { "name": "Base", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "color": "#FFFFFF00" } ],
      "children": [ { "use": "UI/Kit/Label", "name": "Amount", "anchor": "left", "at": [92, 0], "size": [58, 56], "text": "0/0", "fontSize": 32, "font": "Quicksand Heavy", "align": "MiddleLeft" } ] },
    { "name": "Icon", "rect": { "anchor": "left", "at": [32, 0], "size": [52, 52] },
      "children": [ { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "sprite": "UI/Sprites/Store Icons/icon_worker_thumb_up" } ] },
    { "name": "BonusWorkerPanel", "active": false, "rect": { "anchor": "bottomLeft", "pivot": [0.5, 1], "at": [56, 8], "size": [144, 44] },
      "children": [
        { "name": "BonusWorkerVFX", "active": false, "rect": { "anchor": "stretch", "margins": [-24, -20, -24, -20] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/glow_gold", "raycastTarget": false } ] },
        { "name": "AddOneButton", "rect": { "at": [92, 54], "size": [48, 40] }, "components": [ "FoldsAway" ],
          "children": [ { "use": "UI/Kit/Label", "name": "Sign", "anchor": "stretch", "text": "+1", "fontSize": 30, "font": "Quicksand Heavy", "style": "GreenText" } ] },
        { "name": "TimerPanel", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_gold", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Label", "name": "TimerText", "anchor": "stretch", "margins": [12, 2, 12, 2], "fontSize": 30, "style": "DarkBrownText" } ] } ] } ] }
