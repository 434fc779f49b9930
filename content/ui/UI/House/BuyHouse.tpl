{ "use": "UI/Kit/Popup", "name": "BuyHouse", "panelSize": [1360, 836],
  "components": [ { "type": "BuyHouseUIScript", "card": "Panel" } ],
  "change": {
    "Panel": { "at": [0, -24],
      "components": [
        { "type": "OpenHouseUIScript", "typeText": "Header/Title", "closeButton": "CloseButton", "budgetImage": "Content/Budget/Picture", "budgetText": "Content/Budget/Word",
          "styleImage": "Content/Style/Picture", "styleText": "Content/Style/Word", "familyImage": "Content/Family/Picture", "familyText": "Content/Family/Word" } ] } },
  "content": [
    { "use": "UI/House/Portrait", "anchor": "topLeft", "at": [366, -232], "size": [732, 474] },
    { "use": "UI/Kit/Label", "name": "Heading", "anchor": "topLeft", "at": [366, -494], "size": [720, 36], "key": "houseHunters_label", "text": "Who is looking for a house here", "fontSize": 28, "style": "GreyText" },
    { "use": "UI/World/Buyer", "name": "Budget", "anchor": "bottomLeft", "at": [120, 78], "size": [236, 164], "titleKey": "budget_label", "title": "Budget" },
    { "use": "UI/World/Buyer", "name": "Style", "anchor": "bottomLeft", "at": [366, 78], "size": [236, 164], "titleKey": "style_label", "title": "Style" },
    { "use": "UI/World/Buyer", "name": "Family", "anchor": "bottomLeft", "at": [612, 78], "size": [236, 164], "titleKey": "family_label", "title": "Family" },

    { "use": "UI/Kit/Field", "name": "Problems", "anchor": "topRight", "at": [-266, -216], "size": [528, 442], "children": [
      { "use": "UI/Kit/IconText", "name": "Title", "anchor": "top", "at": [-30, -40], "size": [400, 56], "icon": "UI/Sprites/Misc/icon_report", "key": "problemAreas_label", "text": "Problem areas", "fontSize": 32 },
      { "use": "UI/Kit/Label", "name": "numProblemAreasText", "anchor": "topRight", "at": [-56, -40], "size": [72, 56], "fontSize": 40 },
      { "use": "UI/Kit/Grid", "name": "Grid", "anchor": "stretch", "margins": [12, 12, 12, 76], "cellSize": [246, 112], "spacing": [10, 10], "columns": 2,
        "content": [ { "use": "UI/ProblemAreaIcon_BuyHouse", "name": "problemArea" } ] } ] },
    { "use": "UI/Kit/Label", "name": "problemAreasNotification", "anchor": "topRight", "at": [-266, -460], "size": [528, 36], "key": "problemAreas_skillsMissing", "text": "You still have to learn some of this work", "fontSize": 25, "style": "RedText" },

    { "use": "UI/Kit/Label", "name": "BuyDisabledTooltipText", "anchor": "bottomRight", "at": [-266, 178], "size": [528, 52], "fontSize": 25, "style": "RedText" },
    { "use": "UI/Kit/ButtonGold", "name": "buyButton", "anchor": "bottomRight", "at": [-266, 62], "size": [528, 128], "key": "buyHouse_button", "label": "BUY", "onClick": "BuyHouseUIScript.OnBuyTapped", "change": { "Base/Label": { "margins": [316, 18, 24, 10] } } },
    { "use": "UI/Kit/Button", "name": "elsewhereButton", "active": false, "anchor": "bottomRight", "at": [-266, 62], "size": [528, 128], "key": "mission_go_button", "label": "GO!", "change": { "Base/Label": { "margins": [316, 18, 24, 10] } } },
    { "use": "UI/House/Price", "anchor": "bottomRight", "at": [-362, 66], "size": [288, 80] } ] }
