{ "use": "UI/Events/Stage", "name": "EventProfitFanfare",
  "components": [ { "type": "EventProfitUIScript", "useDefaultBackButton": false, "menuAnimUIObject": ".", "earnedText": "Panel/profitPart/Points/Label" } ],
  "onTap": "EventProfitUIScript.AdvanceStage",
  "content": [
    { "name": "profitPart", "active": false, "rect": { "anchor": "stretch" },
      "children": [
        { "use": "UI/Kit/Label", "name": "Heading", "at": [0, 416], "size": [1200, 96], "fontSize": 64, "style": "WhiteText_Outline", "text": "You earned", "key": "profitLadderEndAnimation_eventProfit_header" },
        { "use": "UI/Events/Points", "at": [0, 96] },
        { "name": "Total", "rect": { "at": [0, -264], "size": [880, 168] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
          "children": [
            { "use": "UI/Events/Gift", "anchor": "left", "at": [104, 0], "size": [136, 136] },
            { "use": "UI/Kit/Label", "name": "rankText", "anchor": "left", "pivot": [0, 0.5], "at": [192, 0], "size": [256, 72], "fontSize": 48, "align": "MiddleLeft" },
            { "use": "UI/Kit/Label", "name": "eventTotalText", "anchor": "right", "pivot": [1, 0.5], "at": [-124, 0], "size": [300, 72], "fontSize": 48, "align": "MiddleRight" },
            { "use": "UI/Kit/Image", "name": "Token", "anchor": "right", "at": [-72, 0], "size": [76, 76], "sprite": "UI/Sprites/Misc/icon_profit" } ] } ] },
    { "name": "rankingPart", "active": false, "rect": { "anchor": "stretch" },
      "children": [
        { "use": "UI/Kit/RewardGlow", "name": "Glow", "anchor": [0.5, 0.59, 0.5, 0.59], "at": [-470, 0], "size": [900, 900] },
        { "use": "UI/Events/Winners", "name": "winners", "anchor": [0.5, 0.14, 0.5, 0.14], "pivot": [0.5, 0], "at": [-470, 0] },
        { "name": "Board", "rect": { "at": [432, -56], "size": [888, 752] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false } ],
          "children": [ { "use": "UI/Events/Ladder", "name": "ladder", "anchor": "stretch", "margins": [24, 32, 24, 24],
            "components": [ { "type": "Button", "looks": { "pressed": "#FFFFFF" }, "onClick": "EventProfitUIScript.AdvanceStage" } ] } ] },
        { "name": "Ribbon", "rect": { "at": [0, 440], "size": [1040, 164] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ribbon_gold", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [130, 44, 130, 16], "fontSize": 56, "style": "DarkBrownText" } ] } ] } ] }
