{ "name": "Triumph", "active": false, "rect": { "anchor": "stretch" },
  "components": [ { "type": "Animator", "controller": "UI/Missions/Triumph", "unscaled": true }, "CanvasGroup", "MissionTriumph" ],
  "children": [
    { "name": "Stage", "rect": { "anchor": "stretch", "margins": [-28, -24, -28, -124] },
      "components": [ "CanvasGroup", { "type": "Image", "sprite": "UI/Sprites/UI/plain" }, { "type": "Mask", "shape": "Image" }, { "type": "Button", "looks": { "pressed": "#FFFFFF", "disabled": "#FFFFFF" }, "onClick": "MissionTriumph.Skip" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "View", "anchor": "stretch", "sprite": "UI/Sprites/Scenes/sill", "components": [ { "type": "Image", "overflows": true } ] },
        { "name": "Behind", "rect": { "anchor": [0, 0.228, 1, 1] }, "components": [ "Mask" ],
          "children": [
            { "name": "Light", "rect": { "anchor": "bottom", "at": [0, 210], "size": [8, 8] },
              "children": [
                { "use": "UI/Kit/RewardGlow", "name": "Rays", "size": [1900, 1900], "change": { "Wheel": { "color": "#FFF3B8E0" }, "Glow": { "anchor": "center", "size": [900, 900] } } },
                { "use": "UI/Kit/Image", "name": "Flash", "size": [1300, 1300], "sprite": "UI/Sprites/UI/glow" } ] },
            { "use": "UI/Kit/Image", "name": "Wave", "anchor": "bottom", "at": [0, 210], "size": [600, 600], "sprite": "UI/Sprites/UI/ring_thin", "color": "#FFFFFF00" },
            { "name": "Poppers", "active": false, "rect": { "anchor": "bottom", "at": [0, -40], "size": [8, 8] }, "children": [
              { "use": "VFX/UI_Cannon", "name": "Left", "turn": 14, "at": [-120, 0], "components": [ { "type": "ParticleSystem", "life": { "min": 0.7, "max": 1.2 } } ], "change": { "Dots": { "components": [ { "type": "ParticleSystem", "life": { "min": 0.6, "max": 1.1 } } ] }, "Streamers": { "components": [ { "type": "ParticleSystem", "life": { "min": 0.8, "max": 1.2 } } ] } } },
              { "use": "VFX/UI_Cannon", "name": "Right", "turn": -22, "at": [200, 0], "components": [ { "type": "ParticleSystem", "life": { "min": 0.7, "max": 1.2 } } ], "change": { "Dots": { "components": [ { "type": "ParticleSystem", "life": { "min": 0.6, "max": 1.1 } } ] }, "Streamers": { "components": [ { "type": "ParticleSystem", "life": { "min": 0.8, "max": 1.2 } } ] } } } ] },
            { "use": "UI/Kit/Image", "name": "Host", "anchor": "bottom", "pivot": [0.5, 0], "at": [-540, -90], "size": [624, 650], "sprite": "UI/Sprites/Tutorial/Expressions/Lisendra/Default/happy",
              "children": [ { "use": "UI/Kit/Image", "name": "Face", "active": false, "anchor": [0.225, 0.42, 0.675, 0.82], "size": [0, 0], "sprite": "UI/Sprites/Tutorial/Expressions/Lisendra/Default/triumph" } ] } ] },
        { "use": "UI/Kit/Image", "name": "Below", "anchor": [0.5, 0.228, 0.5, 0.228], "at": [-540, 0], "size": [560, 40], "sprite": "UI/Sprites/UI/glow", "color": "#4A372870", "keepsAspect": false },
        { "use": "UI/Kit/Image", "name": "Foot", "anchor": "bottom", "at": [0, 132], "size": [470, 60], "sprite": "UI/Sprites/UI/glow", "color": "#4A372890", "keepsAspect": false } ] },
    { "name": "Prizes", "rect": { "at": [522, -118], "size": [560, 400] }, "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 8 } ],
      "children": [ { "use": "UI/Missions/Prize", "name": "rewards0" }, { "use": "UI/Missions/Prize", "name": "rewards1" } ] },
    { "name": "Burst", "rect": { "at": [0, 40], "size": [5000, 5000] }, "components": [ "CanvasGroup", { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "looks": { "pressed": "#FFFFFF", "disabled": "#FFFFFF" }, "onClick": "MissionTriumph.Skip" } ],
      "children": [
        { "name": "Sky", "rect": { "at": [0, -176], "size": [3000, 2000] }, "components": [ "Mask" ], "children": [ { "use": "UI/Kit/Image", "name": "View", "anchor": "stretch", "sprite": "UI/Sprites/Scenes/sill", "components": [ { "type": "Image", "overflows": true } ] } ] },
        { "use": "UI/Kit/RewardGlow", "name": "Rays", "size": [2400, 2400], "change": { "Wheel": { "color": "#FFF3B8E0" }, "Glow": { "anchor": "center", "size": [1500, 1500] } } } ] },
    { "name": "medal", "rect": { "at": [0, 62], "size": [552, 552] }, "scale": 0.92, "children": [
      { "use": "UI/Kit/Image", "name": "Disc", "anchor": "stretch", "sprite": "UI/Sprites/Scenes/medal" },
      { "use": "UI/Kit/Image", "name": "icon", "at": [0, 4], "size": [412, 412] },
      { "name": "Stamp", "rect": { "at": [190, -172], "size": [160, 160] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_teal", "raycastTarget": false } ],
        "children": [ { "use": "UI/Kit/Image", "name": "Sign", "at": [0, 4], "size": [88, 88], "sprite": "UI/Sprites/UI/sign_check" } ] } ] },
    { "name": "Ribbon", "rect": { "at": [-292, -274], "size": [960, 136] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ribbon_gold", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "goal", "anchor": "stretch", "margins": [110, 40, 110, 12], "fontSize": 60, "style": "DarkBrownText" } ] } ] }
