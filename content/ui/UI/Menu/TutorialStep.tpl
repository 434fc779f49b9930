{ "name": "TutorialStep", "rect": { "size": [460, 480] },
  "components": [ "CanvasGroup", { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -20], "size": [-40, 300] },
    { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 20], "size": [-48, 130], "fontSize": 34 },
    { "name": "Number", "rect": { "anchor": "topLeft", "at": [8, -8], "size": [76, 76] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_gold", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "Label", "anchor": "stretch", "margins": [8, 10, 8, 6], "fontSize": 40, "style": "WhiteText_Outline" } ] } ],
  "exposes": { "number": "Number/Label:text" } }
