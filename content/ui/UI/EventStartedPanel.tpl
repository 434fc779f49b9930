{ "use": "UI/Kit/Popup", "name": "EventStartedPanel", "panelSize": [920, 888],
  "components": [ "EventStartedPanelUIScript" ],
  "change": { "Panel/Header": { "look": "UI/Sprites/UI/header_gold", "change": { "Title": { "style": "DarkBrownText" } } }, "Panel/CloseButton": { "active": false } },
  "content": [
    { "use": "UI/Kit/RewardGlow", "name": "Glow", "anchor": "top", "at": [0, -160], "size": [420, 420] },
    { "use": "UI/Kit/Image", "name": "profitIcon", "anchor": "top", "at": [0, -160], "size": [304, 304], "sprite": "UI/Sprites/Misc/icon_profit" },
    { "use": "UI/Kit/Image", "name": "cloutIcon", "active": false, "anchor": "top", "at": [0, -160], "size": [304, 304], "sprite": "UI/Sprites/Voting/icon_clout" },
    { "use": "UI/Kit/Image", "name": "greaseIcon", "active": false, "anchor": "top", "at": [0, -160], "size": [304, 304], "sprite": "UI/Sprites/Store Icons/icon_tears02" },
    { "name": "Lines", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -324], "size": [-48, 188] },
      "components": [ { "type": "VerticalLayout", "spacing": 4, "alignment": "Center", "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/Kit/Label", "name": "bodyTexts0", "size": [800, 60], "fontSize": 40 },
        { "use": "UI/Kit/Label", "name": "bodyTexts1", "size": [800, 60], "fontSize": 38 },
        { "use": "UI/Kit/Label", "name": "bodyTexts2", "size": [800, 60], "fontSize": 38 } ] },
    { "use": "UI/Kit/Label", "name": "durationText", "anchor": "stretchBottom", "at": [0, 160], "size": [-48, 48], "fontSize": 32, "style": "GreyText" },
    { "use": "UI/Kit/Button", "name": "GoButton", "anchor": "bottom", "at": [0, 60], "size": [400, 112], "label": "CONTINUE", "key": "continue", "onClick": "EventStartedPanelUIScript.ClosePanel" } ] }
