{ "use": "UI/Kit/Card", "name": "OpenHouseCard", "size": [760, 680], "look": "UI/Sprites/UI/panel_cream",
  "components": [
    { "type": "OpenHouseUIScript", "budgetImage": "Base/Budget/Picture", "budgetText": "Base/Budget/Word", "styleImage": "Base/Style/Picture",
      "styleText": "Base/Style/Word", "familyImage": "Base/Family/Picture", "familyText": "Base/Family/Word" },
    "AnimationSoundCoordinator", { "type": "Animator", "controller": "UI/World/Card" } ],
  "content": [
    { "use": "UI/Kit/Header", "name": "Roof", "change": { "Title": { "name": "typeText" } } },
    { "use": "UI/Kit/Image", "name": "houseIcon", "anchor": "topLeft", "at": [196, -160], "size": [232, 232] },
    { "use": "UI/Kit/Image", "name": "Coin", "anchor": "topLeft", "at": [432, -172], "size": [80, 80], "sprite": "UI/Sprites/Misc/icon_capital" },
    { "use": "UI/Kit/Label", "name": "priceText", "anchor": "topLeft", "at": [612, -172], "size": [260, 64], "align": "MiddleLeft", "fontSize": 48 },
    { "use": "UI/Kit/Label", "name": "Heading", "anchor": "top", "at": [0, -292], "size": [660, 40], "key": "houseHunters_label", "text": "Who is looking for a house here", "fontSize": 28, "style": "GreyText" },
    { "use": "UI/World/Buyer", "name": "Budget", "anchor": "top", "at": [-228, -416], "titleKey": "budget_label", "title": "Budget" },
    { "use": "UI/World/Buyer", "name": "Style", "anchor": "top", "at": [0, -416], "titleKey": "style_label", "title": "Style" },
    { "use": "UI/World/Buyer", "name": "Family", "anchor": "top", "at": [228, -416], "titleKey": "family_label", "title": "Family" },
    { "use": "UI/Kit/Button", "name": "Visit", "anchor": "bottom", "at": [0, 92], "size": [360, 108], "key": "visitHouse_button", "label": "VISIT", "onClick": "NeighborhoodManagerScript.DoGoto" },
    { "use": "UI/Kit/CloseButton", "name": "closeButton", "anchor": "topRight", "at": [-24, -24], "onClick": "NeighborhoodManagerScript.Cancel" } ] }
