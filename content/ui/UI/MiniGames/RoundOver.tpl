{ "name": "RoundOverRoundController", "rect": { "anchor": "stretch" },
  "components": [ { "type": "MiniGameRoundOverRoundController", "MainAnimator": "." }, { "type": "Animator", "controller": "UI/MiniGames/Board", "unscaled": true } ],
  "children": [
    { "name": "LevelPlate", "active": false, "rect": { "size": [620, 420] },
      "children": [
        { "use": "UI/Kit/RewardGlow", "name": "Rays", "size": [900, 900] },
        { "use": "UI/Kit/Image", "name": "Plate", "anchor": "stretch", "keepsAspect": false, "sprite": "UI/Sprites/UI/panel_cream" },
        { "use": "UI/Kit/Header", "name": "Header", "title": "LEVEL", "key": "level", "look": "UI/Sprites/UI/header_gold", "change": { "Title": { "style": "DarkBrownText" } } },
        { "name": "Digits", "rect": { "at": [0, -44], "size": [400, 240] },
          "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 8 } ],
          "children": [ { "use": "UI/Kit/Image", "name": "LevelNumberImage", "size": [168, 224] } ] } ] },
    { "name": "WonPlate", "active": false, "rect": { "anchor": "stretch" }, "components": [ "CanvasGroup" ],
      "children": [
        { "name": "Poppers", "active": false, "rect": { "anchor": "stretch" }, "children": [
          { "use": "VFX/UI_Cannon", "name": "Left", "at": [-820, -420] }, { "use": "VFX/UI_Cannon", "name": "Right", "at": [860, -440], "turn": 14 } ] },
        { "use": "UI/Kit/RewardGlow", "name": "Rays", "at": [620, -34], "size": [760, 760], "change": { "Wheel": { "color": "#FFD766E0" } } },
        { "name": "Reward", "rect": { "size": [330, 420] }, "children": [
          { "use": "UI/Kit/Image", "name": "Medal", "at": [0, 30], "size": [470, 470], "sprite": "UI/Sprites/Scenes/medal" },
          { "use": "UI/Kit/Image", "name": "WonPicture", "at": [0, 44], "size": [280, 280], "sprite": "UI/Sprites/Things/stopwatch" },
          { "use": "UI/Kit/Label", "name": "WonTime", "at": [0, -150], "size": [310, 130], "fontSize": 100, "style": "GuildLeagueFanfare" } ] },
        { "name": "Ribbon", "rect": { "anchor": "top", "at": [-60, -101], "size": [1160, 132] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ribbon_gold", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Label", "name": "Words", "anchor": "stretch", "margins": [130, 38, 130, 12], "fontSize": 68, "style": "DarkBrownText", "text": "Congratulations!", "key": "congratulationsExclamation" } ] } ] },
    { "name": "Board", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Arrival", "seconds": 1 } ],
      "children": [
        { "use": "UI/Kit/Backdrop", "name": "Shade" },
        { "name": "Panel", "rect": { "size": [980, 700] },
          "children": [
            { "name": "Balloons", "rect": { "anchor": "stretch" }, "children": [
              { "use": "UI/Kit/RewardGlow", "name": "Rays", "at": [0, 40], "size": [1240, 1240] } ] },
            { "name": "Paper", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream" } ] },
            { "use": "UI/Kit/Header", "name": "Roof", "change": { "Title": { "name": "GameOverHeaderText" } } },
            { "use": "UI/Kit/Image", "name": "Picture", "at": [0, 92], "size": [232, 232], "sprite": "UI/Sprites/Things/stopwatch" },
            { "name": "ticketBack", "active": false, "rect": { "at": [270, 92], "size": [240, 160] },
              "components": [ { "type": "Animator", "controller": "UI/MiniGames/PopIn" } ], "children": [
                { "use": "UI/Kit/Label", "name": "One", "at": [-70, 0], "size": [100, 90], "fontSize": 60, "text": "+1" },
                { "use": "UI/Kit/Image", "name": "Ticket", "at": [50, 0], "size": [150, 150], "sprite": "UI/Sprites/Things/ticket" } ] },
            { "use": "UI/Kit/Label", "name": "GameOverBodyText", "at": [0, -96], "size": [840, 140], "fontSize": 38 },
            { "name": "Buttons", "rect": { "anchor": "bottom", "at": [0, 104], "size": [900, 112] },
              "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 28 } ],
              "children": [
                { "use": "UI/Kit/ButtonPlain", "name": "GameOverExitButton", "size": [380, 108], "label": "EXIT", "key": "miniGame_exit" },
                { "use": "UI/Kit/ButtonGold", "name": "GameOverWatchAdButton", "size": [440, 108], "label": "TRY AGAIN", "key": "miniGame_tryAgain",
                  "change": { "Base/Label": { "margins": [104, 12, 20, 4] } },
                  "children": [ { "use": "UI/Kit/Image", "name": "Video", "anchor": "left", "at": [64, 6], "size": [76, 76], "sprite": "UI/Sprites/Things/clapper" } ] },
                { "use": "UI/Kit/ButtonPlain", "name": "GameOverContinueButton", "size": [380, 108], "label": "CONTINUE", "key": "miniGame_continue" },
                { "use": "UI/Kit/ButtonGold", "name": "GameOverCollectButton", "size": [380, 108], "label": "COLLECT", "key": "collect" } ] } ] } ] } ] }
