{ "name": "BidRaise", "rect": { "size": [220, 64] },
  "components": [ "CanvasGroup", { "type": "SelfDestruct", "selfDestructTime": 1.1 }, { "type": "Animator", "controller": "UI/BidRaise" } ],
  "children": [ { "use": "UI/Kit/Label", "name": "Amount", "anchor": "stretch", "fontSize": 44, "style": "GreenText" } ] }
