{ "name": "Bidder", "rect": { "size": [256, 256] },
  "components": [ { "type": "CMAvatarMaker", "page": [ "One", "Two" ] } ],
  "children": [
    { "name": "One", "rect": { "anchor": "stretch" }, "children": [
      { "use": "UI/AvatarLook", "name": "Slot0", "anchor": [0.1, 0, 0.9, 0.8], "pivot": [0.5, 0], "size": [0, 0] },
      { "use": "UI/RaisedArm", "name": "Left", "anchor": [0.1, 0, 0.9, 0.87], "pivot": [0.5, 0], "size": [0, 0] },
      { "use": "UI/RaisedArm", "name": "Right", "anchor": [0.1, 0, 0.9, 0.87], "pivot": [0.5, 0], "size": [0, 0], "scale": [-1, 1, 1] } ] },
    { "name": "Two", "active": false, "rect": { "anchor": "stretch" }, "children": [
      { "use": "UI/AvatarLook", "name": "Slot0", "anchor": [-0.07, 0, 0.73, 0.8], "pivot": [0.5, 0], "size": [0, 0] },
      { "use": "UI/RaisedArm", "name": "Left", "anchor": [-0.07, 0, 0.73, 0.87], "pivot": [0.5, 0], "size": [0, 0] },
      { "use": "UI/AvatarLook", "name": "Slot1", "anchor": [0.3, 0, 1.06, 0.76], "pivot": [0.5, 0], "size": [0, 0] },
      { "use": "UI/RaisedArm", "name": "Right", "person": 1, "anchor": [0.3, 0, 1.06, 0.86], "pivot": [0.5, 0], "size": [0, 0], "scale": [-1, 1, 1] } ] } ] }
