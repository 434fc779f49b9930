{ "name": "Bidder", "rect": { "size": [256, 256] },
  "components": [ { "type": "CMAvatarMaker", "page": [ "One", "Two" ] } ],
  "children": [
    { "name": "One", "rect": { "anchor": "stretch" }, "children": [
      { "use": "UI/AvatarLook", "name": "Slot0", "anchor": "stretch" },
      { "use": "UI/RaisedArm", "name": "Left", "anchor": "stretch" },
      { "use": "UI/RaisedArm", "name": "Right", "anchor": "stretch", "scale": [-1, 1, 1] } ] },
    { "name": "Two", "active": false, "rect": { "anchor": "stretch" }, "children": [
      { "use": "UI/AvatarLook", "name": "Slot0", "anchor": [-0.07, 0, 0.73, 0.8], "size": [0, 0] },
      { "use": "UI/RaisedArm", "name": "Left", "anchor": [-0.07, 0, 0.73, 0.8], "size": [0, 0], "change": { "Stick": { "anchor": [0.115, 0.3, 0.115, 1.13] } } },
      { "use": "UI/AvatarLook", "name": "Slot1", "anchor": [0.3, 0, 1.06, 0.76], "size": [0, 0] },
      { "use": "UI/RaisedArm", "name": "Right", "person": 1, "anchor": [0.3, 0, 1.06, 0.76], "size": [0, 0], "scale": [-1, 1, 1], "change": { "Stick": { "anchor": [0.115, 0.3, 0.115, 1.19] } } } ] } ] }
