{ "name": "LootboxFanfare", "active": false, "rect": { "anchor": "stretch" },
  "components": [
    "CanvasGroup",
    { "type": "CMAnimUIObjectScript", "currentAppearType": "Fade", "currentDisappearType": "Fade" },
    { "type": "Animator", "controller": "UI/Kit/UIPanel", "unscaled": true },
    { "type": "LootboxUIScript", "useDefaultBackButton": false, "menuAnimUIObject": ".", "boxBase": "Panel/box/Body/Base", "boxLid": "Panel/box/Body/Lid" } ],
  "children": [
    { "name": "Shade", "rect": { "size": [5000, 5000] }, "components": [ { "type": "Image", "color": "#2E2118" }, "Veil",
      { "type": "Button", "looks": { "pressed": "#FFFFFF", "disabled": "#FFFFFF" }, "onClick": "LootboxUIScript.AdvanceStage" } ] },
    { "name": "Panel", "rect": { "anchor": "stretch" }, "children": [
      { "use": "UI/Kit/Workshop" },
      { "use": "UI/Kit/RewardGlow", "name": "rays", "active": false, "at": [0, 110], "size": [1500, 1500], "components": [ "CanvasGroup" ], "change": { "Wheel": { "color": "#FFF6D680" }, "Glow": { "anchor": "center", "size": [1000, 1000], "sprite": "UI/Sprites/UI/glow", "color": "#FFF9E4F0" } } },
      { "name": "confetti", "active": false, "rect": { "anchor": "stretch" }, "children": [
        { "name": "Stars", "rect": { "at": [0, -40], "size": [1, 1] }, "components": [ "UIParticleSystem",
          { "type": "ParticleSystem", "unscaledTime": true, "duration": 1, "loops": true, "rate": 9, "shape": "Cone", "angle": 50, "shapeSize": [220, 20, 0], "life": { "min": 1.3, "max": 1.9 }, "speed": { "min": 380, "max": 760 }, "gravity": 180, "drag": 0.7,
            "size": { "min": 54, "max": 104 }, "spin": { "min": -90, "max": 90 }, "sizeOverLife": [[0, 0.2], [0.15, 1, "Out"], [0.7, 1], [1, 0, "In"]], "sprite": "UI/Sprites/UI/star" } ] },
        { "use": "VFX/UI_Cannon", "name": "Left", "at": [-360, -60], "turn": 12 }, { "use": "VFX/UI_Cannon", "name": "Right", "at": [360, -60], "turn": -12 } ] },
      { "use": "UI/Kit/Box", "name": "box", "at": [0, -133], "scale": 1.4,
        "change": { "Body/Content": { "children": [
          { "name": "boosterItem", "active": false, "rect": { "anchor": "stretch", "margins": [-20, -30, -20, -10] }, "children": [
            { "use": "UI/Kit/Image", "name": "boosterGlow", "anchor": "stretch", "margins": [-70, -70, -70, -70], "sprite": "UI/Sprites/UI/glow" },
            { "use": "UI/Kit/Image", "name": "boosterImage", "anchor": "stretch" } ] },
          { "name": "colorItem", "active": false, "rect": { "at": [0, 24], "size": [264, 204] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ], "children": [
            { "use": "UI/Kit/Image", "name": "materialImage", "anchor": "stretch", "margins": [14, 16, 14, 12] },
            { "use": "UI/Kit/Image", "name": "sponsorIcon", "active": false, "anchor": "topLeft", "at": [34, -34], "size": [44, 44] },
            { "use": "UI/Kit/Image", "name": "Tin", "anchor": "bottomRight", "at": [-28, 40], "size": [136, 136], "sprite": "UI/Sprites/Things/tin", "children": [
              { "use": "UI/Kit/Image", "name": "colorImage", "anchor": "stretch", "sprite": "UI/Sprites/Things/tin_paint" } ] } ] } ] } } },
      { "name": "nameRibbon", "active": false, "rect": { "at": [0, 452], "size": [920, 164] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ribbon_gold", "raycastTarget": false } ],
        "children": [
          { "name": "Glints", "rect": { "at": [0, -440], "size": [1, 1] }, "components": [ "UIParticleSystem",
            { "type": "ParticleSystem", "unscaledTime": true, "duration": 1, "loops": true, "rate": 5, "shape": "Frame", "shapeSize": [560, 440, 0], "life": { "min": 0.5, "max": 0.8 }, "speed": { "min": 0, "max": 0 },
              "size": { "min": 70, "max": 130 }, "spin": { "min": -60, "max": 60 }, "sizeOverLife": [[0, 0], [0.4, 1, "Out"], [1, 0, "In"]], "startColors": [ "#FFFFFF", "#FFF3B8" ], "sprite": "UI/Sprites/UI/glint" } ] },
          { "use": "UI/Kit/Label", "name": "nameText", "anchor": "stretch", "margins": [130, 44, 130, 16], "fontSize": 56, "style": "DarkBrownText" } ] },
      { "use": "UI/Kit/Label", "name": "infoText", "at": [0, -416], "size": [1300, 60], "fontSize": 44, "style": "WhiteText_Outline" },
      { "use": "UI/Kit/Label", "name": "hintText", "at": [0, -486], "size": [1300, 72], "fontSize": 52, "style": "WhiteText_Outline" },
      { "use": "UI/Kit/ButtonGold", "name": "addButton", "active": false, "at": [0, -400], "size": [400, 104], "label": "SHOW ME", "key": "crate_color_button", "onClick": "LootboxUIScript.OnAddButtonTapped" },
      { "use": "UI/Kit/ButtonGold", "name": "continueButton", "active": false, "at": [0, -430], "size": [400, 104], "label": "CONTINUE", "key": "continue", "onClick": "LootboxUIScript.HideFanfare(false)" } ] } ] }
