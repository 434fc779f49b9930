{ "use": "UI/Kit/Panel", "name": "OpenHouseCard", "at": [0, -52], "size": [1496, 880],
  "components": [
    { "type": "MenuUIScript", "useDefaultBackButton": false },
    { "type": "OpenHouseUIScript", "budgetImage": "Panel/Budget/Picture", "budgetText": "Panel/Budget/Word", "styleImage": "Panel/Style/Picture",
      "styleText": "Panel/Style/Word", "familyImage": "Panel/Family/Picture", "familyText": "Panel/Family/Word" } ],
  "change": { "Panel": { "children": [
    { "use": "UI/Kit/Header", "name": "Roof", "change": { "Title": { "name": "typeText" } } },
    { "name": "Photo", "rect": { "anchor": "topLeft", "at": [512, -490], "size": [976, 720] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [
        { "name": "Window", "rect": { "anchor": "stretch", "margins": [8, 10, 8, 8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
          "children": [ { "use": "UI/Kit/Image", "name": "houseIcon", "anchor": "stretch", "components": [ { "type": "Image", "overflows": true } ] } ] },
        { "use": "UI/House/Price", "anchor": "bottomLeft", "at": [208, 60], "size": [360, 92] } ] },
    { "name": "Buyers", "rect": { "anchor": "topRight", "at": [-246, -422], "size": [444, 584] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [
        { "name": "Air", "rect": { "anchor": "top", "at": [0, -106], "size": [428, 192] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#A9DCEE", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Sun", "at": [0, -20], "size": [560, 560], "sprite": "UI/Sprites/UI/glow", "color": "#FFFFFFB0" },
            { "use": "UI/BuyerFaces", "name": "buyers", "anchor": "bottom", "pivot": [0.5, 0], "at": [0, -10], "size": [236, 236] } ] },
        { "use": "UI/Kit/Label", "name": "Heading", "anchor": "top", "at": [0, -252], "size": [396, 76], "key": "houseHunters_label", "text": "Who is looking for a house here", "fontSize": 32, "font": "Quicksand Heavy" } ] },
    { "use": "UI/World/BuyerWish", "name": "Budget", "anchor": "topRight", "at": [-246, -474], "size": [404, 86], "titleKey": "budget_label", "title": "Budget", "components": [ { "type": "Image", "enabled": false } ] },
    { "use": "UI/World/BuyerWish", "name": "Style", "anchor": "topRight", "at": [-246, -562], "size": [404, 86], "titleKey": "style_label", "title": "Style", "components": [ { "type": "Image", "enabled": false } ] },
    { "use": "UI/World/BuyerWish", "name": "Family", "anchor": "topRight", "at": [-246, -650], "size": [404, 86], "titleKey": "family_label", "title": "Family", "components": [ { "type": "Image", "enabled": false } ] },
    { "use": "UI/Kit/Button", "name": "Visit", "anchor": "topRight", "at": [-246, -790], "size": [444, 120], "fontSize": 56, "key": "visitHouse_button", "label": "VISIT", "onClick": "NeighborhoodManagerScript.DoGoto" },
    { "use": "UI/Kit/CloseButton", "name": "closeButton", "anchor": "topRight", "at": [-40, -36], "onClick": "NeighborhoodManagerScript.Cancel" } ] } } }
