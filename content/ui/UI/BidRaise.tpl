{ "name": "BidRaise", "rect": { "size": [232, 68] },
  "components": [ "CanvasGroup", { "type": "SelfDestruct", "selfDestructTime": 1.1 }, { "type": "Animator", "controller": "UI/BidRaise" } ],
  "children": [
    { "name": "Plate", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "Amount", "anchor": "stretch", "margins": [12, 2, 12, 2], "fontSize": 46, "font": "Quicksand Heavy", "style": "OrangeYellow" } ] } ] }
