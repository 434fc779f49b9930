{ "name": "Triumph", "active": false, "rect": { "anchor": "stretch" },
  "components": [ { "type": "Animator", "controller": "UI/Missions/Triumph", "unscaled": true }, "MissionTriumph" ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Veil", "anchor": "stretch", "margins": [-24, -24, -24, -8], "keepsAspect": false, "sprite": "UI/Sprites/UI/plain", "color": "#FFF8EC",
      "components": [ { "type": "Image", "raycastTarget": true }, { "type": "Button", "looks": { "pressed": "#FFFFFF", "disabled": "#FFFFFF" }, "onClick": "MissionTriumph.Finish" } ] },
    { "use": "UI/Kit/RewardGlow", "name": "Rays", "at": [-230, 70], "size": [820, 820] },
    { "use": "UI/Kit/Image", "name": "Flash", "at": [-230, 70], "size": [900, 900], "sprite": "UI/Sprites/UI/glow" },
    { "name": "medal", "rect": { "at": [-230, 70], "size": [420, 420] }, "children": [
      { "use": "UI/Kit/Image", "name": "Disc", "anchor": "stretch", "sprite": "UI/Sprites/Scenes/medal" },
      { "use": "UI/Kit/Image", "name": "icon", "at": [0, 4], "size": [276, 276] },
      { "name": "Stamp", "rect": { "at": [152, -134], "size": [132, 132] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_teal", "raycastTarget": false } ],
        "children": [ { "use": "UI/Kit/Image", "name": "Sign", "at": [0, 4], "size": [78, 78], "sprite": "UI/Sprites/UI/sign_check" } ] } ] },
    { "name": "Ribbon", "rect": { "at": [-230, -212], "size": [860, 130] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ribbon_gold", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "goal", "anchor": "stretch", "margins": [110, 38, 110, 12], "fontSize": 52, "style": "DarkBrownText" } ] },
    { "name": "Rewards", "rect": { "at": [420, 70], "size": [340, 320] }, "components": [ { "type": "VerticalLayout", "alignment": "Center", "spacing": 20 } ],
      "children": [
        { "use": "UI/Missions/Reward", "name": "rewards0", "size": [320, 140], "change": { "Icon": { "at": [66, 0], "size": [136, 136] }, "Label": { "margins": [142, 0, 0, 0], "fontSize": 80 } } },
        { "use": "UI/Missions/Reward", "name": "rewards1", "size": [320, 140], "change": { "Icon": { "at": [66, 0], "size": [136, 136] }, "Label": { "margins": [142, 0, 0, 0], "fontSize": 80 } } } ] } ] }
