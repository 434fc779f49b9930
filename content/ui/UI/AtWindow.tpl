{ "name": "AtWindow", "rect": { "anchor": "stretch" },
  "components": [ { "type": "AvatarSelectButtonUIScript", "avatar": "Sill/On/Bust", "isBust": true } ],
  "children": [
    { "use": "UI/Kit/WindowSill", "name": "Sill",
      "content": [ { "use": "UI/Kit/Image", "name": "Bust", "anchor": [0.5, 0.24, 0.5, 0.98], "pivot": [0.5, 0], "size": [440, 0] },
                   { "use": "UI/Kit/Image", "name": "Plant", "anchor": "bottomLeft", "at": [92, 150], "size": [176, 176], "sprite": "UI/Sprites/Things/pottedplant" } ] } ] }
