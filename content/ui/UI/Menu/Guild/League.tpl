{ "name": "League", "rect": { "size": [880, 168] },
  "components": [ "CanvasGroup", { "type": "Image", "raycastTarget": false }, { "type": "GuildLeagueLegendTabScript", "backgroundImage": ".", "workerText": "Gives/Contractor/Label", "capitalText": "Gives/Capital/Label", "cloutText": "Gives/Clout/Label" } ],
  "children": [
    { "name": "Title", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -14], "size": [-48, 76] },
      "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 14, "controlsWidth": true } ],
      "children": [
        { "use": "UI/Kit/Label", "name": "headerLeftText", "size": [100, 64], "fontSize": 44, "style": "WhiteText_Outline" },
        { "use": "UI/Kit/Image", "name": "headerImage", "size": [76, 76], "components": [ { "type": "LayoutElement", "preferredWidth": 76 } ] },
        { "use": "UI/Kit/Label", "name": "headerRightText", "size": [100, 64], "fontSize": 44, "style": "WhiteText_Outline" },
        { "use": "UI/Kit/Label", "name": "headerNumberText", "size": [100, 64], "fontSize": 44, "style": "WhiteText_Outline" } ] },
    { "name": "Gives", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 18], "size": [-48, 56] },
      "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 48 } ],
      "children": [
        { "use": "UI/Kit/IconText", "name": "Contractor", "size": [264, 52], "icon": "UI/Sprites/Things/hardhat", "style": "WhiteText_Outline", "fontSize": 32 },
        { "use": "UI/Kit/IconText", "name": "Capital", "size": [176, 52], "icon": "UI/Sprites/Misc/icon_capital", "style": "WhiteText_Outline", "fontSize": 32 },
        { "use": "UI/Kit/IconText", "name": "Clout", "size": [176, 52], "icon": "UI/Sprites/Voting/icon_clout", "style": "WhiteText_Outline", "fontSize": 32 } ] } ] }
