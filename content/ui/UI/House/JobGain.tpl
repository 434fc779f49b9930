{ "name": "JobGain", "rect": { "anchor": "bottom", "at": [0, 96], "size": [640, 150] },
  "components": [
    "CanvasGroup", { "type": "SelfDestruct", "selfDestructTime": 1.2 },
    { "type": "Animator", "controller": "UI/House/JobGain", "unscaled": true } ],
  "children": [
    { "name": "Amount", "rect": { "anchor": "stretch" },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ribbon_gold", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Skill", "anchor": "left", "at": [176, 26], "size": [196, 196] },
        { "use": "UI/Kit/Label", "name": "Number", "anchor": "stretch", "margins": [276, 36, 110, 8], "fontSize": 100, "font": "Quicksand Heavy", "style": "DarkBrownText" } ] } ] }
