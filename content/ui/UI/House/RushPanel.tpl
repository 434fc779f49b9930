{ "name": "RushPanel", "rect": { "anchor": "stretch" },
  "components": [
    { "type": "RenovationRushUIScript", "rushAnimUIObject": "Rush", "jobText": "Rush/Panel/Header/Title", "bloodCostText": "Rush/Panel/Ways/Hearts/bloodButton/Base/Label",
      "videoTimeReduction": "Rush/Panel/Ways/Video/videoButton/Base/Label", "miniGameCostText": "Rush/Panel/Ways/MiniGame/miniGameButton/Base/Label",
      "ravurerText": "Rush/Panel/Ways/Partner/ravurerButton/Base/Label" } ],
  "children": [
    { "use": "UI/Kit/Panel", "name": "Rush", "active": false, "rect": { "at": [0, -72], "size": [960, 568] },
      "change": { "Panel": { "children": [
        { "use": "UI/Kit/Header", "name": "Header" },
        { "use": "UI/Kit/CloseButton", "name": "CloseButton", "anchor": "topRight", "at": [-40, -36], "onClick": "RenovationRushUIScript.Close" },
        { "use": "UI/Kit/Image", "name": "jobPicture", "anchor": "top", "at": [-152, -232], "size": [224, 224] },
        { "use": "UI/Kit/Image", "name": "Clock", "anchor": "top", "at": [36, -230], "size": [88, 88], "sprite": "UI/Sprites/Things/stopwatch" },
        { "use": "UI/Kit/Label", "name": "timeText", "anchor": "top", "at": [232, -234], "size": [272, 88], "align": "MiddleLeft", "fontSize": 60 },
        { "name": "Ways", "rect": { "anchor": "stretchBottom", "at": [0, 130], "size": [-64, 172] },
          "components": [ { "type": "HorizontalLayout", "spacing": 16, "alignment": "Center" } ],
          "children": [
            { "name": "Partner", "rect": { "size": [288, 172] }, "children": [
              { "use": "UI/Kit/Label", "name": "Caption", "anchor": "stretchTop", "at": [0, -24], "size": [16, 44], "fontSize": 30, "key": "rushPartner_label", "text": "A friend helps" },
              { "use": "UI/Kit/PriceButton", "name": "ravurerButton", "anchor": "bottom", "at": [0, 60], "size": [272, 112], "fontSize": 36, "icon": "UI/Sprites/Things/gift", "look": "UI/Sprites/UI/button_teal", "style": "WhiteText_Outline", "onClick": "RenovationRushUIScript.OnRavurerButtonTapped" } ] },
            { "name": "Hearts", "rect": { "size": [288, 172] }, "children": [
              { "use": "UI/Kit/Label", "name": "Caption", "anchor": "stretchTop", "at": [0, -24], "size": [16, 44], "fontSize": 30, "key": "rushHearts_label", "text": "Finish now" },
              { "use": "UI/Kit/PriceButton", "name": "bloodButton", "anchor": "bottom", "at": [0, 60], "size": [272, 112], "fontSize": 36, "icon": "UI/Sprites/Things/heart", "onClick": "RenovationRushUIScript.OnHeartsButtonTapped" } ] },
            { "name": "Video", "rect": { "size": [288, 172] }, "children": [
              { "use": "UI/Kit/Label", "name": "videosRemainingText", "anchor": "stretchTop", "at": [0, -24], "size": [16, 44], "fontSize": 30 },
              { "use": "UI/Kit/PriceButton", "name": "videoButton", "anchor": "bottom", "at": [0, 60], "size": [272, 112], "fontSize": 36, "icon": "UI/Sprites/Things/clapper", "look": "UI/Sprites/UI/button_teal", "style": "WhiteText_Outline", "onClick": "RenovationRushUIScript.OnVideoButtonTapped" } ] },
            { "name": "MiniGame", "rect": { "size": [288, 172] }, "children": [
              { "use": "UI/Kit/Label", "name": "Caption", "anchor": "stretchTop", "at": [0, -24], "size": [16, 44], "fontSize": 30, "key": "rushMiniGame_label", "text": "Play a game" },
              { "use": "UI/Kit/PriceButton", "name": "miniGameButton", "anchor": "bottom", "at": [0, 60], "size": [272, 112], "fontSize": 36, "icon": "UI/Sprites/Things/ticket", "look": "UI/Sprites/UI/button_teal", "style": "WhiteText_Outline", "onClick": "RenovationRushUIScript.OnMiniGameButtonTapped",
                "change": { "Base": { "children": [ { "use": "UI/Kit/Sheen", "name": "sheenVFX", "active": false, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_teal" } ] } ] } } } ] } ] } ] } } } ] }
