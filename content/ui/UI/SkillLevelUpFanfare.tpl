{ "use": "UI/Kit/Popup", "name": "SkillLevelUpFanfare", "panelSize": [880, 848], "closesByTapOutside": true,
  "components": [ { "type": "SkillLevelUpFanfare", "headerText": "Panel/Header/Title", "backgroundTap": "Shade" } ],
  "change": {
    "Shade": { "children": [
      { "use": "VFX/UI_Popper", "name": "Left", "at": [-480, -240], "turn": 16, "components": [ { "type": "ParticleSystem", "duration": 1, "bursts": [ { "time": 0.3, "min": 44, "max": 52 } ] } ] },
      { "use": "VFX/UI_Popper", "name": "Right", "at": [480, -240], "turn": -16, "components": [ { "type": "ParticleSystem", "duration": 1, "bursts": [ { "time": 0.3, "min": 44, "max": 52 } ] } ] } ] },
    "Panel/Header": { "look": "UI/Sprites/UI/header_gold", "change": { "Title": { "style": "DarkBrownText" } } },
    "Panel/CloseButton": { "active": false } },
  "content": [
    { "use": "UI/Kit/RewardGlow", "name": "Glow", "anchor": "top", "at": [0, -216], "size": [500, 500] },
    { "use": "UI/Kit/Image", "name": "skillImage", "anchor": "top", "at": [0, -216], "size": [396, 396] },
    { "name": "Pieces", "rect": { "anchor": "top", "at": [0, -216], "size": [804, 384] },
      "components": [ { "type": "GridLayout", "cellSize": [128, 128], "spacing": [6, 0], "alignment": "Center" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "stagingPiece", "size": [128, 128] } ] },
    { "name": "materialCard", "active": false, "rect": { "anchor": "top", "at": [0, -216], "size": [340, 340] }, "scale": 1.14,
      "components": [ "CanvasGroup", { "type": "CMAnimUIObjectScript", "currentAppearType": "Button_Pop", "currentDisappearType": "Button_Pop" }, { "type": "Animator", "controller": "UI/Kit/UIKit", "unscaled": true } ],
      "children": [
        { "name": "Base", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "materialCardImage", "anchor": "top", "at": [0, -136], "size": [228, 228] },
            { "use": "UI/Kit/Label", "name": "materialCardText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 22], "size": [-32, 56], "fontSize": 36 } ] } ] },
    { "name": "colorUnlockParent", "active": false, "rect": { "anchor": "top", "at": [0, -216], "size": [270, 330] }, "scale": 1.14, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "materialColorImage", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -20], "size": [-40, 180], "sprite": "UI/Sprites/UI/plain" },
        { "use": "UI/Kit/Image", "name": "materialTypeImage", "anchor": "bottom", "at": [0, 68], "size": [104, 104] },
        { "use": "UI/SponsorshipBanner", "name": "sponsorshipBanner", "active": false, "anchor": "bottom", "at": [0, -42] } ] },
    { "use": "UI/Kit/Label", "name": "subheaderText", "anchor": "stretchBottom", "at": [0, 174], "size": [-48, 80], "fontSize": 50 },
    { "use": "UI/Kit/ButtonGold", "name": "continueButton", "anchor": "bottom", "at": [0, 56], "size": [360, 108], "label": "CONTINUE", "key": "continue", "onClick": "SkillLevelUpFanfare.ShowHide(false)" } ] }
