{ "name": "JobGain", "rect": { "anchor": "bottom", "at": [0, 96], "size": [612, 220] },
  "components": [
    "CanvasGroup", { "type": "SelfDestruct", "selfDestructTime": 1.2 },
    { "type": "Animator", "controller": "UI/House/JobGain", "unscaled": true } ],
  "children": [
    { "name": "Amount", "rect": { "anchor": "stretch" },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/Scenes/plaque", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Picture", "anchor": "left", "at": [106, 14], "size": [224, 224] },
        { "use": "UI/Kit/Label", "name": "Number", "anchor": "stretch", "margins": [216, 52, 48, 48], "fontSize": 108, "font": "Quicksand Heavy", "style": "DarkBrownText" } ] } ] }
