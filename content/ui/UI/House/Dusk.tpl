{ "name": "Dusk", "rect": { "anchor": "stretch" },
  "components": [ "CanvasGroup", { "type": "Animator", "controller": "UI/House/Dusk" }, { "type": "SelfDestruct", "selfDestructTime": 1.4 } ],
  "children": [ { "use": "UI/Kit/Backdrop", "components": [ { "type": "Image", "raycastTarget": false } ] } ] }
