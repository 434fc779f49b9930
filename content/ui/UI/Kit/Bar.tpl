{ "name": "Bar", "rect": { "size": [400, 48] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_trough", "raycastTarget": false }, "UIProgressBar" ],
  "children": [
    { "name": "ProgressBarImage", "rect": { "anchor": "stretch", "margins": [5, 5, 5, 5] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_gold", "fill": "Horizontal", "fillAmount": 0.6, "raycastTarget": false } ] },
    { "use": "UI/Kit/Label", "name": "ProgressBarText", "anchor": "stretch", "margins": [16, 2, 16, 2], "fontSize": 30, "font": "Quicksand Heavy", "style": "DarkBrownText" } ],
  "exposes": { "look": "ProgressBarImage:Image.sprite", "text": "ProgressBarText:text" } }
