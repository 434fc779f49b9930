{ "use": "UI/Events/Stage", "name": "EventRewardFanfare",
  "components": [ { "type": "EventRewardUIScript", "useDefaultBackButton": false, "menuAnimUIObject": ".",
    "boxBase": "Panel/rewardPart/box/Body/Base", "boxLid": "Panel/rewardPart/box/Body/Lid",
    "earnedText": "Panel/profitPart/Earned/Label" } ],
  "onTap": "EventRewardUIScript.AdvanceStage",
  "content": [
    { "name": "rankingPart", "active": false, "rect": { "anchor": "stretch" },
      "children": [
        { "use": "UI/Kit/RewardGlow", "name": "Glow", "at": [-440, 64], "size": [560, 560] },
        { "use": "UI/Kit/Image", "name": "Trophy", "at": [-456, 96], "size": [344, 344], "sprite": "UI/Sprites/HUD/trophy" },
        { "use": "UI/Events/Gift", "at": [-312, -16], "size": [184, 184] },
        { "use": "UI/Kit/Label", "name": "rankText", "at": [-440, -152], "size": [560, 112], "fontSize": 84, "style": "WhiteText_Outline" },
        { "use": "UI/Kit/Image", "name": "profitIcon", "at": [-552, -256], "size": [80, 80], "sprite": "UI/Sprites/Misc/icon_profit" },
        { "use": "UI/Kit/Image", "name": "cloutIcon", "active": false, "at": [-552, -256], "size": [80, 80], "sprite": "UI/Sprites/Voting/icon_clout" },
        { "use": "UI/Kit/Label", "name": "eventTotalText", "at": [-360, -256], "size": [280, 76], "fontSize": 52, "style": "WhiteText_Outline", "align": "MiddleLeft" },
        { "name": "Board", "rect": { "at": [296, -60], "size": [920, 752] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false } ],
          "children": [ { "use": "UI/Events/Ladder", "name": "ladder", "anchor": "stretch", "margins": [24, 32, 24, 24],
            "components": [ { "type": "Button", "looks": { "pressed": "#FFFFFF" }, "onClick": "EventRewardUIScript.AdvanceStage" } ] } ] } ] },

    { "name": "rewardPart", "active": false, "rect": { "anchor": "stretch" },
      "children": [
        { "use": "UI/Kit/RewardGlow", "name": "Rays", "at": [0, 0], "size": [1100, 1100] },
        { "use": "VFX/UI_Confetti", "name": "Confetti", "at": [0, 40], "components": [ { "type": "ParticleSystem", "loops": true, "rate": 7 } ], "children": [ { "use": "VFX/UI_Streamers" } ] },
        { "use": "UI/Kit/Box", "name": "box", "at": [0, 0], "scale": 1.5,
          "children": [ { "name": "giftButton", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "onClick": "EventRewardUIScript.CollectEventReward" } ] } ] },
        { "name": "Prizes", "rect": { "at": [0, 24], "size": [1700, 480] }, "components": [ { "type": "HorizontalLayout", "spacing": 48, "alignment": "Center" } ],
          "children": [
            { "name": "element", "active": false, "rect": { "size": [304, 440] }, "components": [ "EventRewardElementUIScript" ],
              "children": [
                { "use": "UI/Kit/Image", "name": "glow", "at": [0, 40], "size": [440, 440] },
                { "use": "UI/Kit/Image", "name": "icon", "at": [0, 40], "size": [288, 288] },
                { "use": "UI/Kit/Label", "name": "rewardText", "anchor": "bottom", "at": [0, 36], "size": [304, 84], "fontSize": 60, "style": "WhiteText_Outline" } ] } ] },
        { "use": "UI/Kit/Label", "name": "subtitleText", "at": [0, -272], "size": [1300, 72], "fontSize": 42, "style": "WhiteText_Outline" },
        { "use": "UI/Kit/Label", "name": "rewardsLeftText", "at": [0, -352], "size": [900, 64], "fontSize": 42, "style": "WhiteText_Outline" },
        { "use": "UI/Kit/ButtonGold", "name": "collectButton", "at": [0, -400], "size": [440, 120], "label": "COLLECT", "key": "collect", "onClick": "EventRewardUIScript.CollectEventReward" } ] },

    { "name": "profitPart", "active": false, "rect": { "anchor": "stretch" },
      "children": [
        { "use": "UI/Events/Points", "name": "Earned", "at": [0, 64] },
        { "name": "Lifetime", "rect": { "at": [0, -304], "size": [760, 160] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
          "children": [
            { "use": "UI/Kit/Avatar", "name": "playerAvatar", "anchor": "left", "at": [92, 0], "size": [120, 120] },
            { "use": "UI/Kit/Label", "name": "lifetimeText", "anchor": "stretch", "margins": [176, 16, 128, 16], "fontSize": 56, "align": "MiddleRight" },
            { "use": "UI/Kit/Image", "name": "Token", "anchor": "right", "at": [-76, 0], "size": [84, 84], "sprite": "UI/Sprites/Misc/icon_profit" } ] } ] },

    { "name": "Ribbon", "rect": { "at": [0, 440], "size": [1040, 164] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ribbon_gold", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "titleText", "anchor": "stretch", "margins": [130, 44, 130, 16], "fontSize": 56, "style": "DarkBrownText" } ] } ] }
