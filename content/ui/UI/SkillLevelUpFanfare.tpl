{ "use": "UI/Kit/Popup", "name": "SkillLevelUpFanfare", "panelSize": [1060, 940], "closesByTapOutside": true,
  "components": [ { "type": "SkillLevelUpFanfare", "glow": "Panel/Content/Glow", "paint": "Panel/Content/plaster/tin/paint", "headerText": "Panel/Header/Title", "backgroundTap": "Shade" } ],
  "change": {
    "Shade": { "children": [
      { "name": "poppers", "active": false, "children": [
        { "use": "VFX/UI_Cannon", "name": "Left", "at": [-470, -80], "turn": 50 },
        { "use": "VFX/UI_Cannon", "name": "Right", "at": [470, -80], "turn": -50 } ] } ] },
    "Panel/Header": { "look": "UI/Sprites/UI/header_gold", "change": { "Title": { "style": "DarkBrownText" } } },
    "Panel/CloseButton": { "active": false } },
  "content": [
    { "use": "UI/Kit/RewardGlow", "name": "Glow", "anchor": "top", "at": [0, -291], "size": [500, 500] },
    { "name": "Pieces", "rect": { "anchor": "top", "at": [0, -291], "size": [938, 440] },
      "components": [ { "type": "GridLayout", "cellSize": [146, 146], "spacing": [6, 0], "alignment": "Center" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "stagingPiece", "size": [146, 146] } ] },
    { "use": "UI/Kit/Image", "name": "plaster", "active": false, "anchor": "top", "pivot": [0.5, 1], "at": [0, 16], "size": [1036, 598], "keepsAspect": false, "sprite": "UI/Sprites/UI/plain", "color": "#E9D6B8", "components": [ { "type": "Mask", "shape": "Image" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "oldWall", "size": [970, 560], "color": "#B9A48C70" },
        { "name": "materialCard", "rect": { "anchor": "left", "pivot": [0, 0.5], "size": [0, 830] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Shadow", "anchor": "stretch", "margins": [0, -10, -12, 10], "keepsAspect": false, "sprite": "UI/Sprites/UI/wetpaint", "color": "#4A372850" },
            { "use": "UI/Kit/Image", "name": "Paint", "anchor": "stretch", "keepsAspect": false, "sprite": "UI/Sprites/UI/wetpaint", "components": [ { "type": "Mask", "shape": "Image", "showsImage": false } ],
              "children": [
                { "name": "newWall", "rect": { "anchor": "left", "pivot": [0, 0.5], "size": [1036, 830] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFE09A", "raycastTarget": false } ],
                  "children": [
                    { "use": "UI/Kit/Image", "name": "burst", "size": [1500, 1500], "sprite": "UI/Sprites/UI/rays", "color": "#FFFFFF90" },
                    { "use": "UI/Kit/Image", "name": "Glow", "size": [1000, 1000], "sprite": "UI/Sprites/UI/glow", "color": "#FFFFFFC0" },
                    { "use": "UI/Kit/Image", "name": "materialCardImage", "size": [970, 560] },
                    { "use": "UI/Kit/Sheen", "name": "Sheen" },
                    { "name": "Glints", "rect": { "size": [1, 1] }, "components": [ "UIParticleSystem",
                      { "type": "ParticleSystem", "unscaledTime": true, "duration": 2.4, "loops": true, "rate": 7, "shape": "Box", "shapeSize": [940, 500, 0], "life": { "min": 0.5, "max": 0.8 }, "speed": { "min": 0, "max": 0 },
                        "size": { "min": 60, "max": 130 }, "spin": { "min": -60, "max": 60 }, "sizeOverLife": [[0, 0], [0.4, 1, "Out"], [1, 0, "In"]], "startColors": [ "#FFFFFF", "#FFF3B8" ], "sprite": "UI/Sprites/UI/glint" } ] } ] } ] },
            { "use": "UI/Kit/Image", "name": "Lip", "anchor": "right", "pivot": [1, 0.5], "size": [200, 830], "keepsAspect": false, "sprite": "UI/Sprites/UI/wetlip" } ] },
        { "name": "yard", "active": false, "rect": { "anchor": "stretch" },
          "children": [
            { "use": "UI/Kit/Image", "name": "Sunlight", "at": [-260, 240], "size": [1200, 900], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#FFF0B870" },
            { "name": "Lawn", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "size": [0, 104] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "color": "#5E9E3C", "raycastTarget": false } ] },
            { "use": "UI/Kit/Image", "name": "Window", "at": [-140, 96], "size": [320, 320], "sprite": "UI/Sprites/Things/window" },
            { "use": "UI/Kit/Image", "name": "Flower", "anchor": "bottom", "pivot": [0.5, 0], "at": [-30, 20], "size": [210, 210], "sprite": "UI/Sprites/Things/pottedplant" },
            { "use": "UI/Kit/Image", "name": "guest1", "active": false, "anchor": "bottom", "pivot": [0.5, 0], "at": [-270, 16], "size": [230, 230], "sprite": "UI/Sprites/Things/gnome", "components": [ { "type": "Animator", "controller": "UI/MiniGames/PopIn", "unscaled": true } ] } ] },
        { "name": "room", "active": false, "rect": { "anchor": "stretch" },
          "children": [
            { "use": "UI/Kit/Image", "name": "Lamplight", "at": [-130, 170], "size": [1100, 900], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#FFE6A870" },
            { "name": "Floor", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "size": [0, 104] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "color": "#A8683F", "raycastTarget": false } ] },
            { "name": "Skirting", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 96], "size": [0, 30] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "color": "#FFF6E4", "raycastTarget": false } ] },
            { "use": "UI/Kit/Image", "name": "Picture", "at": [-150, 166], "size": [170, 170], "sprite": "UI/Sprites/Things/picture" },
            { "use": "UI/Kit/Image", "name": "Shade", "anchor": "bottom", "at": [-146, 84], "size": [470, 64], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#3A2014A0" },
            { "use": "UI/Kit/Image", "name": "Sofa", "anchor": "bottom", "pivot": [0.5, 0], "at": [-150, 14], "size": [400, 400], "sprite": "UI/Sprites/Things/sofa" },
            { "use": "UI/Kit/Image", "name": "guest0", "active": false, "anchor": "bottom", "pivot": [0.5, 0], "at": [-216, 128], "size": [200, 200], "sprite": "UI/Sprites/Things/teddy", "components": [ { "type": "Animator", "controller": "UI/MiniGames/PopIn", "unscaled": true } ] } ] },
        { "use": "UI/Kit/Image", "name": "tin", "active": false, "anchor": "bottom", "pivot": [0.5, 0.08], "at": [250, 30], "size": [350, 350], "sprite": "UI/Sprites/Things/painttin",
          "children": [ { "use": "UI/Kit/Image", "name": "paint", "anchor": "stretch", "sprite": "UI/Sprites/Things/whitepaint" } ] } ] },
    { "use": "UI/Kit/Image", "name": "skillImage", "anchor": "top", "at": [0, -291], "size": [460, 460] },
    { "name": "colorUnlockParent", "active": false, "rect": { "anchor": "top", "at": [0, -268], "size": [270, 330] }, "scale": 1.44, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "materialColorImage", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -20], "size": [-40, 180], "sprite": "UI/Sprites/UI/plain" },
        { "use": "UI/Kit/Image", "name": "materialTypeImage", "anchor": "bottom", "at": [0, 68], "size": [104, 104] },
        { "use": "UI/SponsorshipBanner", "name": "sponsorshipBanner", "active": false, "anchor": "bottom", "at": [0, -42] } ] },
    { "name": "medal", "active": false, "rect": { "anchor": "top", "at": [-510, -430], "size": [310, 310] },
      "components": [ "CanvasGroup", { "type": "Animator", "controller": "UI/Kit/Stamp", "unscaled": true }, { "type": "Image", "sprite": "UI/Sprites/Scenes/medal", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "reached", "anchor": "stretch", "margins": [60, 52, 60, 52], "fontSize": 150, "font": "Quicksand Heavy", "style": "DarkBrownText" } ] },
    { "use": "UI/Kit/Label", "name": "subheaderText", "anchor": "stretchBottom", "at": [0, 156], "size": [-24, 72], "fontSize": 50 },
    { "use": "UI/Kit/ButtonGold", "name": "continueButton", "anchor": "bottom", "at": [0, 56], "size": [360, 108], "label": "CONTINUE", "key": "continue", "onClick": "SkillLevelUpFanfare.ShowHide(false)",
      "components": [ { "type": "Button", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF" } } ] } ] }
