{ "name": "BuyerFaces", "rect": { "size": [256, 256] },
  "components": [ { "type": "CMAvatarMaker", "page": [ "One", "Two" ] } ],
  "children": [
    { "name": "One", "rect": { "anchor": "stretch" }, "children": [ { "use": "UI/AvatarLook", "name": "Slot0", "anchor": "stretch" } ] },
    { "name": "Two", "active": false, "rect": { "anchor": "stretch" }, "children": [
      { "use": "UI/AvatarLook", "name": "Slot0", "anchor": [-0.14, 0, 0.72, 0.86], "size": [0, 0] },
      { "use": "UI/AvatarLook", "name": "Slot1", "anchor": [0.29, 0, 1.11, 0.82], "size": [0, 0] } ] } ] }
