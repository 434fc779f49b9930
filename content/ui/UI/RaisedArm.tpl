{ "name": "RaisedArm", "active": false, "rect": { "anchor": "stretch" }, "components": [ "RaisedArm" ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Stick", "anchor": [0.115, 0.3, 0.115, 0.905], "size": [18, 0], "sprite": "UI/Sprites/UI/plain", "color": "#B9743F", "keepsAspect": false },
    { "use": "UI/Kit/Image", "name": "sleeve", "anchor": "stretch", "keepsAspect": false },
    { "use": "UI/Kit/Image", "name": "hand", "anchor": "stretch", "keepsAspect": false } ] }
