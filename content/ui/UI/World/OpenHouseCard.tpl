{ "use": "UI/Kit/Panel", "name": "OpenHouseCard", "at": [0, -44], "size": [1308, 792],
  "components": [
    { "type": "MenuUIScript", "useDefaultBackButton": false },
    { "type": "OpenHouseUIScript", "budgetImage": "Panel/Budget/Picture", "budgetText": "Panel/Budget/Word", "styleImage": "Panel/Style/Picture",
      "styleText": "Panel/Style/Word", "familyImage": "Panel/Family/Picture", "familyText": "Panel/Family/Word" } ],
  "change": { "Panel": { "children": [
    { "use": "UI/Kit/Header", "name": "Roof", "change": { "Title": { "name": "typeText" } } },
    { "name": "Photo", "rect": { "anchor": "topLeft", "at": [452, -416], "size": [832, 560] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [
        { "name": "Window", "rect": { "anchor": "stretch", "margins": [8, 10, 8, 8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
          "children": [ { "use": "UI/Kit/Image", "name": "houseIcon", "anchor": "stretch", "components": [ { "type": "Image", "overflows": true } ] } ] },
        { "use": "UI/House/Price", "anchor": "bottomLeft", "at": [196, 48], "size": [344, 84] } ] },
    { "name": "Buyers", "rect": { "anchor": "topRight", "at": [-228, -416], "size": [384, 560] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [
        { "name": "Air", "rect": { "anchor": "top", "at": [0, -136], "size": [368, 252] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#A9DCEE", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Sun", "at": [0, -20], "size": [560, 560], "sprite": "UI/Sprites/UI/glow", "color": "#FFFFFFB0" },
            { "use": "UI/BuyerFaces", "name": "buyers", "anchor": "bottom", "pivot": [0.5, 0], "at": [0, -6], "size": [284, 284] } ] },
        { "use": "UI/Kit/Label", "name": "Heading", "anchor": "top", "at": [0, -286], "size": [352, 40], "key": "houseHunters_label", "text": "Who is looking for a house here", "fontSize": 28, "style": "GreyText" } ] },
    { "use": "UI/World/BuyerWish", "name": "Budget", "anchor": "topRight", "at": [-228, -486], "size": [352, 84], "titleKey": "budget_label", "title": "Budget", "components": [ { "type": "Image", "enabled": false } ] },
    { "use": "UI/World/BuyerWish", "name": "Style", "anchor": "topRight", "at": [-228, -568], "size": [352, 84], "titleKey": "style_label", "title": "Style", "components": [ { "type": "Image", "enabled": false } ] },
    { "use": "UI/World/BuyerWish", "name": "Family", "anchor": "topRight", "at": [-228, -650], "size": [352, 84], "titleKey": "family_label", "title": "Family", "components": [ { "type": "Image", "enabled": false } ] },
    { "use": "UI/Kit/Button", "name": "Visit", "anchor": "bottom", "at": [0, 26], "size": [480, 112], "key": "visitHouse_button", "label": "VISIT", "onClick": "NeighborhoodManagerScript.DoGoto" },
    { "use": "UI/Kit/CloseButton", "name": "closeButton", "anchor": "topRight", "at": [-40, -36], "onClick": "NeighborhoodManagerScript.Cancel" } ] } } }
