{ "use": "UI/Kit/Popup", "name": "BuyHouse", "panelSize": [1280, 800],
  "components": [ { "type": "BuyHouseUIScript", "card": "Panel" } ],
  "change": {
    "Panel": { "at": [0, -40],
      "components": [
        { "type": "OpenHouseUIScript", "typeText": "Header/Title", "closeButton": "CloseButton", "budgetImage": "Content/Budget/Picture", "budgetText": "Content/Budget/Word",
          "styleImage": "Content/Style/Picture", "styleText": "Content/Style/Word", "familyImage": "Content/Family/Picture", "familyText": "Content/Family/Word" } ] } },
  "content": [
    { "name": "Photo", "rect": { "anchor": "topLeft", "at": [200, -136], "size": [400, 264] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Image", "name": "houseIcon", "anchor": "stretch", "margins": [8, 8, 8, 8] } ] },
    { "use": "UI/Kit/Image", "name": "Coin", "anchor": "topLeft", "at": [538, -86], "size": [104, 104], "sprite": "UI/Sprites/Misc/icon_capital" },
    { "use": "UI/Kit/Label", "name": "priceText", "anchor": "topLeft", "at": [538, -186], "size": [256, 88], "fontSize": 56 },
    { "use": "UI/Kit/Label", "name": "Heading", "anchor": "topLeft", "at": [330, -302], "size": [640, 44], "key": "houseHunters_label", "text": "Who is looking for a house here", "fontSize": 30, "style": "GreyText" },
    { "use": "UI/World/Buyer", "name": "Budget", "anchor": "topLeft", "at": [108, -428], "titleKey": "budget_label", "title": "Budget" },
    { "use": "UI/World/Buyer", "name": "Style", "anchor": "topLeft", "at": [330, -428], "titleKey": "style_label", "title": "Style" },
    { "use": "UI/World/Buyer", "name": "Family", "anchor": "topLeft", "at": [552, -428], "titleKey": "family_label", "title": "Family" },

    { "use": "UI/Kit/Field", "name": "Problems", "anchor": "topRight", "at": [-264, -240], "size": [520, 480], "children": [
      { "use": "UI/Kit/IconText", "name": "Title", "anchor": "top", "at": [-30, -44], "size": [400, 56], "icon": "UI/Sprites/Misc/icon_report", "key": "problemAreas_label", "text": "Problem areas", "fontSize": 30 },
      { "use": "UI/Kit/Label", "name": "numProblemAreasText", "anchor": "topRight", "at": [-56, -44], "size": [72, 56], "fontSize": 36 },
      { "use": "UI/Kit/Grid", "name": "Grid", "anchor": "stretch", "margins": [8, 12, 8, 80], "cellSize": [246, 116], "spacing": [10, 10], "columns": 2,
        "content": [ { "use": "UI/ProblemAreaIcon_BuyHouse", "name": "problemArea" } ] } ] },
    { "use": "UI/Kit/Label", "name": "problemAreasNotification", "anchor": "topRight", "at": [-264, -506], "size": [520, 40], "key": "problemAreas_skillsMissing", "text": "You still have to learn some of this work", "fontSize": 25, "style": "RedText" },

    { "use": "UI/Kit/Label", "name": "BuyDisabledTooltipText", "anchor": "bottomLeft", "at": [388, 56], "size": [768, 112], "fontSize": 26, "style": "RedText" },
    { "use": "UI/Kit/ButtonGold", "name": "buyButton", "anchor": "bottomRight", "at": [-196, 56], "size": [360, 112], "key": "buyHouse_button", "label": "BUY", "onClick": "BuyHouseUIScript.OnBuyTapped" },
    { "use": "UI/Kit/Button", "name": "elsewhereButton", "active": false, "anchor": "bottomRight", "at": [-196, 56], "size": [360, 112], "key": "mission_go_button", "label": "GO!" } ] }
