{ "name": "JobGain", "rect": { "anchor": "bottomLeft", "size": [870, 312] },
  "components": [
    "CanvasGroup", { "type": "SelfDestruct", "selfDestructTime": 1.5 },
    { "type": "Animator", "controller": "UI/House/JobGain", "unscaled": true } ],
  "children": [
    { "name": "Amount", "rect": { "size": [696, 250] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/Scenes/plaque", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Picture", "anchor": "left", "at": [104, 10], "size": [184, 184] },
        { "use": "UI/Kit/Label", "name": "Number", "anchor": "stretch", "margins": [208, 52, 164, 48], "fontSize": 108, "font": "Quicksand Heavy", "style": "DarkBrownText" },
        { "use": "UI/Kit/Image", "name": "Glow", "anchor": "right", "at": [-100, 4], "size": [230, 190], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#FFFBE6" },
        { "use": "UI/Kit/Image", "name": "Star", "anchor": "right", "at": [-100, 8], "size": [140, 140], "sprite": "UI/Sprites/UI/star" } ] } ] }
