{ "name": "LoginBonusDay", "rect": { "size": [184, 348] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white" }, { "type": "LoginBonusRewardTabScript", "button": "." }, { "type": "Button", "looks": { "disabled": "#FFFFFF" }, "onClick": [ "AudioComponent.PlaySound_Click" ] }, "AudioComponent" ],
  "children": [
    { "name": "glow", "active": false, "rect": { "anchor": "stretch" },
      "children": [
        { "use": "UI/Kit/Image", "name": "Light", "anchor": "stretch", "margins": [-56, -56, -56, -56], "sprite": "UI/Sprites/UI/glow_gold", "components": [ { "type": "Image", "keepsAspect": false } ] },
        { "name": "Gold", "rect": { "anchor": "stretch", "margins": [-6, -12, -6, -6] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_gold", "raycastTarget": false } ] } ] },
    { "name": "content", "rect": { "anchor": "stretch" }, "components": [ "CanvasGroup" ],
      "children": [
        { "use": "UI/Kit/Label", "name": "dayText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -16], "size": [-16, 52], "fontSize": 40, "font": "Quicksand Heavy" },
        { "use": "UI/Kit/Image", "name": "rewardIcon", "anchor": "center", "at": [0, 30], "size": [136, 136] },
        { "use": "UI/Kit/Label", "name": "amountText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 82], "size": [-40, 48], "fontSize": 40 },
        { "use": "UI/Kit/Label", "name": "rewardText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 12], "size": [-16, 72], "fontSize": 30, "style": "BrownText" },
        { "name": "heartTag", "active": false, "rect": { "anchor": "bottom", "at": [0, 106], "size": [128, 52] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Heart", "anchor": "left", "at": [34, 0], "size": [48, 48], "sprite": "UI/Sprites/Store Icons/icon_heart" },
            { "use": "UI/Kit/Label", "name": "heartsText", "anchor": "stretch", "margins": [62, 2, 0, 2], "fontSize": 34, "align": "MiddleLeft" } ] } ] },
    { "use": "UI/Kit/Image", "name": "checkMark", "anchor": "center", "at": [0, 28], "size": [104, 104], "sprite": "UI/Sprites/UI/round_teal", "active": false,
      "children": [ { "use": "UI/Kit/Image", "name": "Sign", "anchor": "center", "size": [60, 60], "sprite": "UI/Sprites/UI/sign_check" } ] },
    { "use": "UI/Kit/Image", "name": "todaysTick", "at": [48, -10], "size": [76, 76], "sprite": "UI/Sprites/UI/round_teal", "active": false,
      "children": [ { "use": "UI/Kit/Image", "name": "Sign", "at": [0, 3], "size": [50, 50], "sprite": "UI/Sprites/UI/sign_check" } ] },
    { "use": "UI/Kit/Card", "name": "nextDayTag", "anchor": "top", "at": [0, 8], "size": [176, 56], "look": "UI/Sprites/UI/pill_teal", "active": false,
      "content": [ { "use": "UI/Kit/Label", "name": "Label", "anchor": "stretch", "margins": [16, 6, 16, 6], "key": "tomorrow_label", "text": "TOMORROW", "fontSize": 30, "style": "WhiteText" } ] } ] }
