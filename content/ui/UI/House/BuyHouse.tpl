{ "use": "UI/Kit/Panel", "name": "BuyHouse", "rect": { "size": [1320, 820], "at": [0, -50] },
  "components": [
    { "type": "BuyHouseUIScript", "menuAnimUIObject": ".", "useDefaultBackButton": true, "card": "Panel" } ],
  "change": { "Panel": {
    "components": [
      { "type": "OpenHouseUIScript", "budgetImage": "Budget/Picture", "budgetText": "Budget/Word", "styleImage": "Style/Picture",
        "styleText": "Style/Word", "familyImage": "Family/Picture", "familyText": "Family/Word" } ],
    "children": [
      { "use": "UI/Kit/Header", "name": "Roof", "change": { "Title": { "name": "typeText" } } },
      { "use": "UI/Kit/Image", "name": "houseIcon", "anchor": "topLeft", "at": [196, -212], "size": [248, 248] },
      { "use": "UI/Kit/Image", "name": "Coin", "anchor": "topLeft", "at": [402, -212], "size": [88, 88], "sprite": "UI/Sprites/Misc/icon_capital" },
      { "use": "UI/Kit/Label", "name": "priceText", "anchor": "topLeft", "at": [566, -212], "size": [220, 72], "align": "MiddleLeft", "fontSize": 52 },
      { "use": "UI/Kit/Label", "name": "Heading", "anchor": "topLeft", "at": [364, -376], "size": [640, 40], "key": "houseHunters_label", "text": "Who is looking for a house here", "fontSize": 28, "style": "GreyText" },
      { "use": "UI/World/Buyer", "name": "Budget", "anchor": "topLeft", "at": [144, -506], "titleKey": "budget_label", "title": "Budget" },
      { "use": "UI/World/Buyer", "name": "Style", "anchor": "topLeft", "at": [364, -506], "titleKey": "style_label", "title": "Style" },
      { "use": "UI/World/Buyer", "name": "Family", "anchor": "topLeft", "at": [584, -506], "titleKey": "family_label", "title": "Family" },

      { "use": "UI/Kit/Field", "name": "Problems", "anchor": "topRight", "at": [-308, -352], "size": [536, 500], "children": [
        { "use": "UI/Kit/IconText", "name": "Title", "anchor": "top", "at": [-30, -44], "size": [400, 56], "icon": "UI/Sprites/Misc/icon_report", "key": "problemAreas_label", "text": "Problem areas", "fontSize": 30 },
        { "use": "UI/Kit/Label", "name": "numProblemAreasText", "anchor": "topRight", "at": [-56, -44], "size": [72, 56], "fontSize": 36 },
        { "use": "UI/Kit/Grid", "name": "Grid", "anchor": "stretch", "margins": [12, 12, 12, 84], "cellSize": [158, 158], "spacing": [8, 8],
          "change": { "Viewport/Content": { "name": "problemAreas" } } } ] },

      { "use": "UI/Kit/Label", "name": "problemAreasNotification", "anchor": "topRight", "at": [-308, -628], "size": [536, 44], "key": "problemAreas_skillsMissing", "text": "You still have to learn some of this work", "fontSize": 26, "style": "RedText" },
      { "name": "BuyDisabledTooltip", "rect": { "anchor": "bottomLeft", "at": [430, 92], "size": [780, 120] },
        "children": [ { "use": "UI/Kit/Label", "name": "BuyDisabledTooltipText", "anchor": "stretch", "fontSize": 28, "style": "RedText" } ] },
      { "use": "UI/Kit/ButtonGold", "name": "buyButton", "anchor": "bottomRight", "at": [-224, 92], "size": [360, 112], "key": "buyHouse_button", "label": "BUY", "onClick": "BuyHouseUIScript.OnBuyTapped" },
      { "use": "UI/Kit/CloseButton", "name": "closeButton", "anchor": "topRight", "at": [-24, -24], "onClick": "MenuUIScript.ShowHide(false)" } ] } } }
