{ "name": "RaisedArm", "active": false, "rect": { "anchor": "stretch" }, "components": [ "RaisedArm" ],
  "children": [
    { "use": "UI/Kit/Image", "name": "sleeve", "anchor": "stretch", "keepsAspect": false },
    { "use": "UI/Kit/Image", "name": "hand", "anchor": "stretch", "keepsAspect": false } ] }
