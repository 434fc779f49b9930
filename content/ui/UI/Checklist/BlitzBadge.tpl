{ "name": "BlitzBadge", "rect": { "size": [392, 84] },
  "components": [ "BlitzPersistent" ],
  "children": [
    { "use": "UI/Kit/IconButton", "name": "Content", "anchor": "stretch", "look": "UI/Sprites/UI/button_cream", "style": "DarkBrownText", "icon": "UI/Sprites/HUD/clock", "label": "QUICK JOBS", "key": "blitzMode_label", "onClick": "BlitzActivationUI.ShowHide(true)" } ] }
