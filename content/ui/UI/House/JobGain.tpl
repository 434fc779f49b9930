{ "name": "JobGain", "rect": { "anchor": "bottom", "at": [0, 96], "size": [480, 136] },
  "components": [
    "CanvasGroup", { "type": "SelfDestruct", "selfDestructTime": 1.2 },
    { "type": "Animator", "controller": "UI/House/JobGain", "unscaled": true } ],
  "children": [
    { "name": "Amount", "rect": { "anchor": "stretch" },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Skill", "anchor": "left", "at": [92, 4], "size": [150, 150] },
        { "use": "UI/Kit/Label", "name": "Number", "anchor": "stretch", "margins": [172, 8, 28, 4], "fontSize": 100, "font": "Quicksand Heavy", "style": "DarkBrownText" } ] } ] }
