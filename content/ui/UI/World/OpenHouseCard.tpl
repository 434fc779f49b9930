{ "use": "UI/Kit/Panel", "name": "OpenHouseCard", "at": [0, -48], "size": [920, 908],
  "components": [
    { "type": "OpenHouseUIScript", "useDefaultBackButton": false, "budgetImage": "Panel/Budget/Picture", "budgetText": "Panel/Budget/Word", "styleImage": "Panel/Style/Picture",
      "styleText": "Panel/Style/Word", "familyImage": "Panel/Family/Picture", "familyText": "Panel/Family/Word" } ],
  "change": { "Panel": { "children": [
    { "use": "UI/Kit/Header", "name": "Roof", "change": { "Title": { "name": "typeText" } } },
    { "name": "Photo", "rect": { "anchor": "top", "at": [0, -362], "size": [848, 500] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [
        { "name": "Window", "rect": { "anchor": "stretch", "margins": [8, 10, 8, 8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
          "children": [ { "use": "UI/Kit/Image", "name": "houseIcon", "anchor": "stretch", "components": [ { "type": "Image", "overflows": true } ] } ] } ] },
    { "use": "UI/House/Price", "anchor": "top", "at": [-228, -590], "size": [344, 84] },
    { "name": "Faces", "rect": { "anchor": "top", "at": [332, -580], "size": [136, 136] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "raycastTarget": false } ],
      "children": [
        { "name": "Air", "rect": { "anchor": "stretch", "margins": [5, 5, 5, 5] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/disc", "color": "#A9DCEE", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
          "children": [ { "use": "UI/BuyerFaces", "name": "buyers", "anchor": "stretch", "margins": [4, -2, 4, 6] } ] } ] },
    { "use": "UI/Kit/Label", "name": "Heading", "anchor": "top", "at": [0, -672], "size": [840, 44], "key": "houseHunters_label", "text": "Who is looking for a house here", "fontSize": 30, "style": "GreyText" },
    { "name": "Wishes", "rect": { "anchor": "top", "at": [0, -748], "size": [848, 104] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ] },
    { "use": "UI/World/BuyerWish", "name": "Budget", "anchor": "top", "at": [-272, -748], "titleKey": "budget_label", "title": "Budget", "components": [ { "type": "Image", "enabled": false } ] },
    { "use": "UI/World/BuyerWish", "name": "Style", "anchor": "top", "at": [8, -748], "titleKey": "style_label", "title": "Style", "components": [ { "type": "Image", "enabled": false } ] },
    { "use": "UI/World/BuyerWish", "name": "Family", "anchor": "top", "at": [288, -748], "titleKey": "family_label", "title": "Family", "components": [ { "type": "Image", "enabled": false } ] },
    { "use": "UI/Kit/Button", "name": "Visit", "anchor": "bottom", "at": [0, 22], "size": [440, 108], "key": "visitHouse_button", "label": "VISIT", "onClick": "NeighborhoodManagerScript.DoGoto" },
    { "use": "UI/Kit/CloseButton", "name": "closeButton", "anchor": "topRight", "at": [-24, -24], "onClick": "NeighborhoodManagerScript.Cancel" } ] } } }
