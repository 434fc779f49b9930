{ "name": "HouseRush", "rect": { "anchor": "stretch" },
  "components": [ { "type": "Canvas", "sortingOrder": 20 }, { "type": "HouseRushController", "outroBoard": "outro/Board",
    "picture": [ "cloth_all", "outro/Board/Panel/reward" ], "light": [ "table/Picks/light", "table/Prize0/light", "table/Prize1/light", "table/board/light", "table/deck/light" ] } ],
  "children": [
    { "name": "cloth_all", "rect": { "size": [2640, 1584] }, "components": [ { "type": "Image", "raycastTarget": false } ] },
    { "name": "table", "rect": { "size": [1720, 1040] },
      "children": [
        { "name": "Picks", "rect": { "at": [500, 452], "size": [620, 124] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "light", "active": false, "anchor": "stretch", "margins": [-10, -10, -10, -6], "keepsAspect": false, "sprite": "UI/Sprites/UI/frame_gold" },
            { "use": "UI/Kit/Image", "name": "Cards", "anchor": "left", "at": [96, 0], "size": [92, 92], "sprite": "UI/Sprites/Things/cards" },
            { "use": "UI/Kit/Label", "name": "movesLeftText", "anchor": "left", "at": [212, 2], "size": [108, 84], "fontSize": 72 },
            { "name": "Plus", "rect": { "anchor": "left", "at": [208, 0] }, "children": [
              { "name": "plusOneEffect", "active": false, "components": [ { "type": "Animator", "controller": "UI/MiniGames/Bonus" } ],
                "children": [ { "use": "UI/Kit/Label", "name": "Text", "size": [160, 104], "fontSize": 72, "style": "GreenText", "text": "+1" } ] } ] },
            { "use": "UI/Kit/Label", "name": "Words", "anchor": "left", "at": [440, 0], "size": [330, 68], "fontSize": 42, "align": "MiddleLeft", "text": "PICKS LEFT", "key": "houseRush_picksLeft" } ] },
        { "use": "UI/MiniGames/HouseRushPrize", "name": "Prize0", "at": [-585, 452], "label": "1 LINE", "key": "houseRush_oneLine",
          "change": { "rewardText": { "name": "rewardText0" }, "rewardWon": { "name": "rewardWon0" } } },
        { "use": "UI/MiniGames/HouseRushPrize", "name": "Prize1", "at": [-155, 452], "label": "2 LINES", "key": "houseRush_twoLines",
          "change": { "Second": { "active": true }, "Drop": { "sprite": "UI/Sprites/Things/drops_bucket" }, "rewardText": { "name": "rewardText1" }, "rewardWon": { "name": "rewardWon1" } } },
        { "name": "board", "rect": { "at": [-370, -50], "size": [840, 840] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/card_table", "raycastTarget": false } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "light", "active": false, "anchor": "stretch", "margins": [-10, -10, -10, -6], "keepsAspect": false, "sprite": "UI/Sprites/UI/frame_gold" },
            { "name": "Tiles", "rect": { "size": [761, 761] },
              "components": [ { "type": "GridLayout", "columns": 5, "cellSize": [135, 135], "spacing": [19, 19], "alignment": "Center" } ],
              "children": [
                { "name": "tile", "rect": { "size": [135, 135] }, "components": [ "CardController" ],
                  "children": [
                    { "name": "almost", "active": false, "rect": { "anchor": "stretch", "margins": [-7, -7, -7, -7] },
                      "components": [ { "type": "Animator", "controller": "UI/MiniGames/Almost" } ],
                      "children": [
                        { "use": "UI/Kit/Image", "name": "Halo", "anchor": "stretch", "margins": [-36, -36, -36, -36], "sprite": "UI/Sprites/UI/glow_gold" },
                        { "name": "Frame", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/frame_gold", "raycastTarget": false } ] } ] },
                    { "use": "UI/Kit/Image", "name": "cover", "anchor": "stretch", "margins": [8, 8, 8, 8] },
                    { "name": "blankCover", "active": false, "rect": { "anchor": "stretch", "margins": [-5, -5, -5, -5] },
                      "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/card_face", "raycastTarget": false } ],
                      "children": [
                        { "use": "UI/Kit/Image", "name": "glow", "active": false, "anchor": "stretch", "sprite": "UI/Sprites/Things/card_face", "color": "#FFD257" },
                        { "use": "UI/Kit/Image", "name": "icon", "anchor": "stretch", "margins": [12, 12, 12, 12] } ] } ] } ] },
            { "name": "Lights", "rect": { "anchor": "stretch" }, "children": [
              { "name": "flash", "active": false, "rect": { "size": [640, 160] }, "components": [ "CanvasGroup" ],
                "children": [ { "use": "UI/Kit/Image", "name": "Light", "anchor": "stretch", "keepsAspect": false, "sprite": "UI/Sprites/UI/glow" } ] } ] } ] },
        { "name": "deck", "rect": { "at": [500, -58], "size": [820, 860] },
          "children": [
            { "use": "UI/Kit/Image", "name": "light", "active": false, "anchor": "stretch", "margins": [-150, -130, -150, -130], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#FFF6DC58" },
            { "name": "place", "active": false, "rect": { "size": [128, 128] }, "children": [
              { "use": "UI/Kit/Image", "name": "Lamplight", "anchor": [-0.5, -0.36, 1.5, 0.7], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#FFD766E0" },
              { "use": "UI/Kit/Image", "name": "Home", "anchor": "stretch", "margins": [-16, -8, -16, -24] } ] },
            { "name": "card", "rect": { "size": [128, 128] }, "components": [ "CardController" ],
              "children": [
                { "name": "button", "rect": { "anchor": "stretch" },
                  "components": [ { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "looks": { "pressed": "#FFFFFF", "disabled": "#FFFFFF" } } ],
                  "children": [
                    { "name": "blankCover", "active": false, "rect": { "anchor": "stretch" },
                      "components": [ { "type": "Image", "sprite": "UI/Sprites/Things/card_face", "raycastTarget": false } ],
                      "children": [
                        { "name": "glow", "active": false, "rect": { "anchor": "stretch" } },
                        { "use": "UI/Kit/Image", "name": "icon", "anchor": "stretch", "margins": [12, 12, 12, 12] } ] },
                    { "name": "cover", "rect": { "anchor": "stretch", "margins": [-16, -8, -16, -24] }, "components": [ { "type": "Image", "raycastTarget": false } ] } ] } ] } ] } ] },
    { "use": "UI/Kit/BackButton", "name": "exitButton", "anchor": "topLeft", "at": [94, -88], "size": [112, 112], "iconSize": [64, 64] },
    { "name": "outro", "rect": { "anchor": "stretch" }, "components": [ { "type": "Animator", "controller": "UI/MiniGames/Board", "unscaled": true } ],
      "children": [
        { "name": "Board", "active": false, "rect": { "anchor": "stretch" },
          "children": [
            { "use": "UI/Kit/Backdrop", "name": "Shade" },
            { "name": "Panel", "rect": { "size": [980, 720] },
              "children": [
                { "use": "UI/Kit/RewardGlow", "name": "outroRays", "at": [0, 40], "size": [1240, 1240] },
                { "name": "Paper", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream" } ] },
                { "use": "UI/Kit/Header", "name": "Header", "look": "UI/Sprites/UI/header_gold", "change": { "Title": { "name": "outroHeader", "style": "DarkBrownText" } } },
                { "use": "UI/Kit/Image", "name": "reward", "at": [-130, 104], "size": [232, 232] },
                { "use": "UI/Kit/Label", "name": "outroReward", "at": [130, 104], "size": [260, 140], "fontSize": 96 },
                { "use": "UI/Kit/Label", "name": "outroText", "at": [0, -72], "size": [840, 110], "fontSize": 36 },
                { "name": "Buttons", "rect": { "anchor": "bottom", "at": [0, 112], "size": [900, 120] },
                  "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 28 } ],
                  "children": [
                    { "use": "UI/Kit/ButtonPlain", "name": "watchAdButton", "size": [440, 116], "label": "PLAY AGAIN", "key": "houseRush_playAgain",
                      "change": { "Base/Label": { "margins": [112, 52, 24, 14], "fontSize": 34 } },
                      "children": [
                        { "use": "UI/Kit/Image", "name": "Video", "anchor": "left", "at": [64, 4], "size": [80, 80], "sprite": "UI/Sprites/Things/clapper" },
                        { "use": "UI/Kit/Label", "name": "replayReward", "anchor": "stretch", "margins": [112, 24, 24, 60], "fontSize": 30, "style": "DarkBrownText" } ] },
                    { "use": "UI/Kit/ButtonGold", "name": "collectButton", "size": [380, 116], "label": "COLLECT", "key": "collect" } ] } ] } ] } ] },
    { "use": "UI/MiniGames/Sounds" } ] }
