{ "use": "UI/Kit/Popup", "name": "ListHouse", "panelSize": [920, 800], "title": "SELL YOUR HOUSE", "key": "listHouse_header", "closesByTapOutside": true,
  "components": [ "ListHouseUIScript" ],
  "content": [
    { "use": "UI/Kit/Stars", "name": "Stars", "anchor": "top", "at": [0, -56], "size": [240, 72] },
    { "use": "UI/Kit/Label", "name": "profitMessage", "anchor": "stretchTop", "at": [0, -124], "size": [-48, 56], "fontSize": 38 },
    { "use": "UI/Kit/Field", "name": "Prices", "anchor": "stretchTop", "at": [0, -272], "size": [-16, 208],
      "children": [
        { "use": "UI/Kit/Label", "name": "TargetLabel", "anchor": "topLeft", "at": [212, -56], "size": [360, 56], "align": "MiddleLeft", "fontSize": 32, "key": "targetPrice_label", "text": "Target price" },
        { "use": "UI/Kit/Image", "name": "Coin", "anchor": "topRight", "at": [-370, -56], "size": [64, 64], "sprite": "UI/Sprites/Misc/icon_capital" },
        { "use": "UI/Kit/Label", "name": "housePriceText", "anchor": "topRight", "at": [-184, -56], "size": [296, 64], "align": "MiddleLeft", "fontSize": 44 },
        { "use": "UI/Kit/Label", "name": "ProfitLabel", "anchor": "topLeft", "at": [212, -148], "size": [360, 56], "align": "MiddleLeft", "fontSize": 32, "key": "expectedProfit_label", "text": "Expected profit" },
        { "use": "UI/Kit/Label", "name": "CapitalLowText", "anchor": "topRight", "at": [-318, -148], "size": [168, 64], "fontSize": 38 },
        { "use": "UI/Kit/Label", "name": "To", "anchor": "topRight", "at": [-206, -148], "size": [56, 48], "fontSize": 28, "key": "to_label", "text": "to", "style": "GreyText" },
        { "use": "UI/Kit/Label", "name": "CapitalHighText", "anchor": "topRight", "at": [-98, -148], "size": [160, 64], "fontSize": 38 } ] },
    { "use": "UI/Kit/Label", "name": "ListDisabledTooltipText", "anchor": "stretchBottom", "at": [0, 200], "size": [-48, 112], "fontSize": 28, "style": "RedText", "key": "listingRenovationActive_tooltip", "text": "Your worker is currently renovating this house. You can list this house when all jobs are completed and collected." },
    { "use": "UI/Kit/ButtonGold", "name": "ListButton", "anchor": "bottom", "at": [0, 64], "size": [440, 120], "key": "listHouse_button", "label": "LIST HOUSE", "onClick": "ListHouseUIScript.OnListButtonTapped" },
    { "use": "UI/Kit/Spinner", "name": "LoadingIcon", "active": false, "anchor": "bottom", "at": [290, 64] } ] }
