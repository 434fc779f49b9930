{ "name": "AddCurrency", "rect": { "size": [200, 64] },
  "components": [
    "CanvasGroup", { "type": "SelfDestruct", "selfDestructTime": 1.2 },
    { "type": "Animator", "controller": "UI/Kit/Pip", "unscaled": true } ],
  "children": [
    { "name": "Base", "rect": { "anchor": "stretch" },
      "children": [ { "use": "UI/Kit/Label", "name": "Amount", "anchor": "stretch", "margins": [96, 0, -96, 0], "fontSize": 44, "style": "CompletedAchievements" } ] } ] }
