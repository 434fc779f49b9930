{ "name": "AtWindow", "rect": { "anchor": "stretch" },
  "components": [ { "type": "AvatarSelectButtonUIScript", "avatar": "Sill/On/Bust", "pose": "table_" } ],
  "children": [
    { "use": "UI/Kit/WindowSill", "name": "Sill",
      "content": [
        { "use": "UI/Kit/Image", "name": "Bust", "anchor": [0.5, 0.17, 0.5, 0.965], "pivot": [0.5, 0], "size": [560, 0] },
        { "use": "UI/Kit/Image", "name": "Below", "anchor": [0.5, 0.175, 0.5, 0.175], "size": [430, 34], "sprite": "UI/Sprites/UI/glow", "color": "#4A372860", "keepsAspect": false },
        { "name": "Plant", "rect": { "anchor": [0, 0.25, 0, 0.25], "at": [92, 32], "size": [168, 168] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Shade", "anchor": "bottom", "at": [14, 12], "size": [150, 34], "sprite": "UI/Sprites/UI/glow", "color": "#4A372880", "keepsAspect": false },
            { "use": "UI/Kit/Image", "name": "Pot", "anchor": "stretch", "sprite": "UI/Sprites/Things/pottedplant" } ] } ] } ] }
