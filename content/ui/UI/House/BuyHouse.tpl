{ "use": "UI/Kit/Popup", "name": "BuyHouse", "panelSize": [1360, 882],
  "components": [ { "type": "BuyHouseUIScript", "card": "Panel" } ],
  "change": {
    "Panel": { "at": [0, -24],
      "components": [
        { "type": "OpenHouseUIScript", "buyers": null, "typeText": "Header/Title", "closeButton": "CloseButton", "budgetImage": "Content/Budget/Picture", "budgetText": "Content/Budget/Word",
          "styleImage": "Content/Style/Picture", "styleText": "Content/Style/Word", "familyImage": "Content/Family/Picture", "familyText": "Content/Family/Word" } ] } },
  "content": [
    { "use": "UI/House/Portrait", "anchor": "topLeft", "at": [366, -232], "size": [732, 474],
      "children": [ { "use": "UI/House/Price", "anchor": "bottomLeft", "at": [194, 58], "size": [340, 88] } ] },
    { "use": "UI/Kit/Label", "name": "Heading", "anchor": "topLeft", "at": [366, -500], "size": [720, 36], "key": "houseHunters_label", "text": "Who is looking for a house here", "fontSize": 30, "style": "GreyText" },
    { "use": "UI/World/Buyer", "name": "Budget", "anchor": "bottomLeft", "at": [120, 96], "size": [236, 200], "titleKey": "budget_label", "title": "Budget" },
    { "use": "UI/World/Buyer", "name": "Style", "anchor": "bottomLeft", "at": [366, 96], "size": [236, 200], "titleKey": "style_label", "title": "Style" },
    { "use": "UI/World/Buyer", "name": "Family", "anchor": "bottomLeft", "at": [612, 96], "size": [236, 200], "titleKey": "family_label", "title": "Family" },

    { "name": "Decision", "rect": { "anchor": "stretchRight", "pivot": [1, 0.5], "at": [0, 1], "size": [528, 10] },
      "components": [ { "type": "VerticalLayout", "spacing": 10, "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/Kit/Field", "name": "Problems", "components": [ { "type": "LayoutElement", "flexibleHeight": 1 } ], "children": [
          { "use": "UI/Kit/IconText", "name": "Title", "anchor": "top", "at": [-32, -40], "size": [400, 56], "icon": "UI/Sprites/Misc/icon_report", "key": "problemAreas_label", "text": "Problem areas", "fontSize": 32 },
          { "name": "Number", "rect": { "anchor": "top", "at": [168, -42], "size": [60, 60] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_coral", "raycastTarget": false } ],
            "children": [ { "use": "UI/Kit/Label", "name": "numProblemAreasText", "anchor": "stretch", "margins": [8, 6, 8, 4], "fontSize": 34, "style": "WhiteText" } ] },
          { "use": "UI/Kit/Grid", "name": "Grid", "anchor": "stretch", "margins": [12, 12, 12, 76], "cellSize": [240, 140], "spacing": [8, 8], "columns": 2,
            "change": { "Viewport/Content": { "components": [ { "type": "TallRows", "tallest": 240 } ] } },
            "content": [ { "use": "UI/ProblemAreaIcon_BuyHouse", "name": "problemArea" } ] } ] },
        { "use": "UI/Kit/Label", "name": "problemAreasNotification", "key": "problemAreas_skillsMissing", "text": "You still have to learn some of this work", "fontSize": 28, "style": "RedText", "components": [ { "type": "LayoutElement", "preferredHeight": 36 } ] },
        { "use": "UI/Kit/Label", "name": "BuyDisabledTooltipText", "fontSize": 32, "font": "Quicksand Heavy", "components": [ { "type": "LayoutElement", "preferredHeight": 168 } ] },
        { "use": "UI/Kit/ButtonGold", "name": "buyButton", "key": "buyHouse_button", "label": "BUY", "onClick": "BuyHouseUIScript.OnBuyTapped", "components": [ { "type": "LayoutElement", "preferredHeight": 128 } ], "fontSize": 56 },
        { "use": "UI/Kit/Button", "name": "elsewhereButton", "active": false, "key": "mission_go_button", "label": "GO!", "components": [ { "type": "LayoutElement", "preferredHeight": 128 } ], "fontSize": 56 } ] } ] }
