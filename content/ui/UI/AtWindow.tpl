{ "name": "AtWindow", "rect": { "anchor": "stretch" },
  "components": [ { "type": "AvatarSelectButtonUIScript", "avatar": "Sill/On/Bust", "isBust": true } ],
  "children": [
    { "use": "UI/Kit/WindowSill", "name": "Sill",
      "content": [
        { "use": "UI/Kit/Image", "name": "Bust", "anchor": [0.5, 0.258, 0.5, 0.99], "pivot": [0.5, 0], "size": [480, 0] },
        { "use": "UI/Kit/Image", "name": "Below", "anchor": [0.5, 0.25, 0.5, 0.25], "size": [380, 30], "sprite": "UI/Sprites/UI/glow", "color": "#4A372860", "keepsAspect": false },
        { "name": "Plant", "rect": { "anchor": [0, 0.25, 0, 0.25], "at": [92, 32], "size": [168, 168] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Shade", "anchor": "bottom", "at": [14, 12], "size": [150, 34], "sprite": "UI/Sprites/UI/glow", "color": "#4A372880", "keepsAspect": false },
            { "use": "UI/Kit/Image", "name": "Pot", "anchor": "stretch", "sprite": "UI/Sprites/Things/pottedplant" } ] } ] } ] }
