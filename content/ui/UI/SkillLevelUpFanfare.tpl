{ "use": "UI/Kit/Popup", "name": "SkillLevelUpFanfare", "panelSize": [880, 848], "closesByTapOutside": true,
  "components": [ { "type": "SkillLevelUpFanfare", "glow": "Panel/Content/Glow", "headerText": "Panel/Header/Title", "backgroundTap": "Shade" } ],
  "change": {
    "Shade": { "children": [
      { "name": "poppers", "active": false, "children": [
        { "use": "VFX/UI_Cannon", "name": "Left", "at": [-380, -80], "turn": 50 },
        { "use": "VFX/UI_Cannon", "name": "Right", "at": [380, -80], "turn": -50 } ] } ] },
    "Panel/Header": { "look": "UI/Sprites/UI/header_gold", "change": { "Title": { "style": "DarkBrownText" } } },
    "Panel/CloseButton": { "active": false } },
  "content": [
    { "use": "UI/Kit/RewardGlow", "name": "Glow", "anchor": "top", "at": [0, -216], "size": [500, 500] },
    { "name": "Pieces", "rect": { "anchor": "top", "at": [0, -216], "size": [804, 384] },
      "components": [ { "type": "GridLayout", "cellSize": [128, 128], "spacing": [6, 0], "alignment": "Center" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "stagingPiece", "size": [128, 128] } ] },
    { "use": "UI/Kit/Image", "name": "plaster", "active": false, "anchor": "top", "at": [0, -226], "size": [716, 468], "keepsAspect": false, "sprite": "UI/Sprites/UI/plain", "color": "#E9D6B8", "components": [ { "type": "Mask", "shape": "Image" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "oldWall", "anchor": "stretch", "color": "#B9A48C70" } ] },
    { "name": "materialCard", "active": false, "rect": { "anchor": "top", "pivot": [0, 0.5], "at": [-358, -226], "size": [716, 468] }, "components": [ "Mask" ],
      "children": [
        { "name": "Ground", "rect": { "anchor": "left", "pivot": [0, 0.5], "size": [716, 468] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFE09A", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Rays", "size": [1300, 1300], "sprite": "UI/Sprites/UI/rays", "color": "#FFFFFF90" },
            { "use": "UI/Kit/Image", "name": "Glow", "size": [760, 760], "sprite": "UI/Sprites/UI/glow", "color": "#FFFFFFC0" },
            { "use": "UI/Kit/Image", "name": "materialCardImage", "anchor": "stretch" },
            { "use": "UI/Kit/Sheen", "name": "Sheen" } ] },
        { "use": "UI/Kit/Image", "name": "wetEdge", "anchor": "right", "pivot": [1, 0.5], "size": [120, 700], "sprite": "UI/Sprites/UI/wetedge", "color": "#E9DCC9", "components": [ { "type": "Image", "keepsAspect": false } ] } ] },
    { "use": "UI/Kit/Image", "name": "skillImage", "anchor": "top", "at": [0, -216], "size": [396, 396] },
    { "name": "colorUnlockParent", "active": false, "rect": { "anchor": "top", "at": [0, -216], "size": [270, 330] }, "scale": 1.14, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "materialColorImage", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -20], "size": [-40, 180], "sprite": "UI/Sprites/UI/plain" },
        { "use": "UI/Kit/Image", "name": "materialTypeImage", "anchor": "bottom", "at": [0, 68], "size": [104, 104] },
        { "use": "UI/SponsorshipBanner", "name": "sponsorshipBanner", "active": false, "anchor": "bottom", "at": [0, -42] } ] },
    { "use": "UI/Kit/Label", "name": "subheaderText", "anchor": "stretchBottom", "at": [0, 174], "size": [-48, 80], "fontSize": 50 },
    { "use": "UI/Kit/ButtonGold", "name": "continueButton", "anchor": "bottom", "at": [0, 56], "size": [360, 108], "label": "CONTINUE", "key": "continue", "onClick": "SkillLevelUpFanfare.ShowHide(false)" } ] }
