{ "name": "Dusk", "rect": { "anchor": "stretch" },
  "components": [ "CanvasGroup", { "type": "Animator", "controller": "UI/House/Dusk" }, { "type": "SelfDestruct", "selfDestructTime": 1.4 } ],
  "children": [ { "use": "UI/Kit/Backdrop", "components": [ { "type": "Image", "color": "#7A4A2A20", "raycastTarget": false } ] } ] }
