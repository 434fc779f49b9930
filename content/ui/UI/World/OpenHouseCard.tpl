{ "use": "UI/Kit/Card", "name": "OpenHouseCard", "at": [0, -48], "size": [744, 884], "look": "UI/Sprites/UI/panel_cream",
  "components": [
    { "type": "OpenHouseUIScript", "budgetImage": "Base/Budget/Picture", "budgetText": "Base/Budget/Word", "styleImage": "Base/Style/Picture",
      "styleText": "Base/Style/Word", "familyImage": "Base/Family/Picture", "familyText": "Base/Family/Word" },
    "AnimationSoundCoordinator", { "type": "Animator", "controller": "UI/World/Card" } ],
  "content": [
    { "use": "UI/Kit/Header", "name": "Roof", "change": { "Title": { "name": "typeText" } } },
    { "use": "UI/House/Portrait", "anchor": "top", "at": [0, -306], "size": [600, 394] },
    { "use": "UI/House/Price", "anchor": "top", "at": [0, -506] },
    { "use": "UI/Kit/Label", "name": "Heading", "anchor": "top", "at": [0, -578], "size": [672, 36], "key": "houseHunters_label", "text": "Who is looking for a house here", "fontSize": 30, "style": "GreyText" },
    { "use": "UI/World/Buyer", "name": "Budget", "anchor": "top", "at": [-228, -678], "size": [216, 148], "titleKey": "budget_label", "title": "Budget" },
    { "use": "UI/World/Buyer", "name": "Style", "anchor": "top", "at": [0, -678], "size": [216, 148], "titleKey": "style_label", "title": "Style" },
    { "use": "UI/World/Buyer", "name": "Family", "anchor": "top", "at": [228, -678], "size": [216, 148], "titleKey": "family_label", "title": "Family" },
    { "use": "UI/Kit/Button", "name": "Visit", "anchor": "bottom", "at": [0, 74], "size": [400, 96], "key": "visitHouse_button", "label": "VISIT", "onClick": "NeighborhoodManagerScript.DoGoto" },
    { "use": "UI/Kit/CloseButton", "name": "closeButton", "anchor": "topRight", "at": [-24, -24], "onClick": "NeighborhoodManagerScript.Cancel" } ] }
