{ "name": "HouseCard", "rect": { "size": [304, 76] },
  "components": [ { "type": "HouseCardUIScript", "houseButton": "Base", "backgroundColor": "Base" } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "glowVFX", "anchor": "stretch", "margins": [-50, -50, -50, -50], "sprite": "UI/Sprites/UI/glow_gold", "active": false, "components": [ { "type": "Image", "keepsAspect": false } ] },
    { "name": "Base", "rect": { "anchor": "stretch" },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/pill_cream" }, "ImageColorHelper", "Button" ],
      "children": [
        { "use": "UI/Kit/Image", "name": "houseIcon", "anchor": "left", "at": [50, 2], "size": [72, 72] },
        { "use": "UI/BuyerFaces", "name": "familyAvatar", "active": false, "anchor": "left", "at": [48, 3], "size": [70, 70] },
        { "use": "UI/Kit/Label", "name": "stateText", "anchor": "stretch", "margins": [80, 12, 10, 4], "fontSize": 28, "font": "Quicksand Heavy" } ] } ] }
