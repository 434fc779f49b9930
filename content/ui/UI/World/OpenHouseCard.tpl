{ "use": "UI/Kit/Card", "name": "OpenHouseCard", "at": [0, -48], "size": [920, 908], "look": "UI/Sprites/UI/panel_cream",
  "components": [
    { "type": "OpenHouseUIScript", "budgetImage": "Base/Budget/Picture", "budgetText": "Base/Budget/Word", "styleImage": "Base/Style/Picture",
      "styleText": "Base/Style/Word", "familyImage": "Base/Family/Picture", "familyText": "Base/Family/Word" },
    "AnimationSoundCoordinator", { "type": "Animator", "controller": "UI/World/Card" } ],
  "content": [
    { "use": "UI/Kit/Header", "name": "Roof", "change": { "Title": { "name": "typeText" } } },
    { "use": "UI/House/Portrait", "anchor": "top", "at": [0, -386], "size": [832, 540] },
    { "use": "UI/House/Price", "anchor": "top", "at": [-226, -604] },
    { "name": "Faces", "rect": { "anchor": "top", "at": [306, -556], "size": [236, 236] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "raycastTarget": false } ],
      "children": [
        { "name": "Air", "rect": { "anchor": "stretch", "margins": [10, 10, 10, 10] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#A9DCEE", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
          "children": [ { "use": "UI/BuyerFaces", "name": "buyers", "anchor": "stretch", "margins": [8, -4, 8, 12] } ] } ] },
    { "use": "UI/Kit/Label", "name": "Heading", "anchor": "top", "at": [0, -690], "size": [840, 40], "key": "houseHunters_label", "text": "Who is looking for a house here", "fontSize": 30, "style": "GreyText" },
    { "use": "UI/World/BuyerWish", "name": "Budget", "anchor": "top", "at": [-294, -768], "titleKey": "budget_label", "title": "Budget" },
    { "use": "UI/World/BuyerWish", "name": "Style", "anchor": "top", "at": [0, -768], "titleKey": "style_label", "title": "Style" },
    { "use": "UI/World/BuyerWish", "name": "Family", "anchor": "top", "at": [294, -768], "titleKey": "family_label", "title": "Family" },
    { "use": "UI/Kit/Button", "name": "Visit", "anchor": "bottom", "at": [0, 22], "size": [440, 108], "key": "visitHouse_button", "label": "VISIT", "onClick": "NeighborhoodManagerScript.DoGoto" },
    { "use": "UI/Kit/CloseButton", "name": "closeButton", "anchor": "topRight", "at": [-24, -24], "onClick": "NeighborhoodManagerScript.Cancel" } ] }
