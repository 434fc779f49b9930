{ "name": "AddCurrency", "rect": { "size": [200, 64] },
  "components": [
    "CanvasGroup", { "type": "SelfDestruct", "selfDestructTime": 1.2 },
    { "type": "Animator", "controller": "UI/Kit/Pip", "unscaled": true } ],
  "children": [
    { "name": "Base", "rect": { "anchor": "stretch" },
      "children": [
        { "name": "Plate", "rect": { "anchor": "stretch", "margins": [48, 0, -48, 0] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ] },
        { "use": "UI/Kit/Label", "name": "Amount", "anchor": "stretch", "margins": [60, 2, -36, 2], "fontSize": 46, "font": "Quicksand Heavy", "style": "CompletedAchievements" } ] } ] }
