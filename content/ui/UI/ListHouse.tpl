{ "use": "UI/Kit/Popup", "name": "ListHouse", "panelSize": [1568, 872], "title": "SELL YOUR HOUSE", "key": "listHouse_header", "closesByTapOutside": true,
  "components": [ "ListHouseUIScript" ],
  "content": [
    { "name": "Photo", "rect": { "anchor": "topLeft", "pivot": [0, 1], "size": [944, 608] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "components": [ { "type": "Image", "overflows": true }, "HousePhoto" ] },
        { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "components": [ { "type": "Image", "keepsAspect": false } ] } ] },
    { "use": "UI/House/ForSaleTag", "anchor": "topLeft", "at": [844, 12], "scale": 1.25 },
    { "use": "UI/Kit/Stars", "name": "Stars", "anchor": "bottomLeft", "at": [176, 48], "scale": 1.4 },
    { "use": "UI/Kit/Label", "name": "profitMessage", "anchor": "bottomLeft", "pivot": [0, 0.5], "at": [352, 48], "size": [592, 64], "align": "MiddleLeft", "fontSize": 38, "font": "Quicksand Heavy" },
    { "name": "Decision", "rect": { "anchor": "stretchRight", "pivot": [1, 0.5], "size": [504, 0] },
      "components": [ { "type": "VerticalLayout", "spacing": 16, "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
      "children": [
        { "name": "Prices", "rect": { "size": [504, 400] }, "components": [ { "type": "LayoutElement", "flexibleHeight": 1 } ],
          "children": [
            { "use": "UI/Kit/Label", "name": "TargetLabel", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -20], "size": [0, 48], "fontSize": 38, "key": "targetPrice_label", "text": "Target price" },
            { "use": "UI/Kit/Image", "name": "Coin", "anchor": "topLeft", "at": [76, -136], "size": [144, 144], "sprite": "UI/Sprites/Misc/icon_capital" },
            { "use": "UI/Kit/Label", "name": "housePriceText", "anchor": "topRight", "pivot": [1, 0.5], "at": [0, -136], "size": [344, 120], "align": "MiddleLeft", "fontSize": 92, "font": "Quicksand Heavy" },
            { "name": "Facts", "rect": { "anchor": [0, 0.36, 1, 0.36], "size": [0, 160] },
              "children": [
                { "use": "UI/Kit/Label", "name": "ProfitLabel", "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 40], "fontSize": 30, "style": "GreyText", "key": "expectedProfit_label", "text": "Profit without bidding war" },
                { "use": "UI/Kit/Label", "name": "CapitalLowText", "anchor": "top", "pivot": [1, 0.5], "at": [-32, -68], "size": [216, 52], "align": "MiddleRight", "fontSize": 38 },
                { "use": "UI/Kit/Label", "name": "To", "anchor": "top", "at": [0, -68], "size": [48, 48], "fontSize": 30, "key": "to_label", "text": "to", "style": "GreyText" },
                { "use": "UI/Kit/Label", "name": "CapitalHighText", "anchor": "top", "pivot": [0, 0.5], "at": [32, -68], "size": [216, 52], "align": "MiddleLeft", "fontSize": 38 },
                { "use": "UI/Kit/Label", "name": "WorkLabel", "anchor": "top", "pivot": [1, 0.5], "at": [64, -132], "size": [312, 48], "align": "MiddleRight", "fontSize": 30, "style": "GreyText", "key": "unfinishedWork_label", "text": "Unfinished work" },
                { "use": "UI/Kit/Label", "name": "unfinishedWork", "anchor": "top", "pivot": [0, 0.5], "at": [84, -132], "size": [160, 52], "align": "MiddleLeft", "fontSize": 38 } ] } ] },
        { "use": "UI/Kit/Label", "name": "ListDisabledTooltipText", "fontSize": 28, "style": "RedText", "key": "listingRenovationActive_tooltip", "text": "Your worker is currently renovating this house. You can list this house when all jobs are completed and collected.",
          "components": [ { "type": "LayoutElement", "preferredHeight": 136 } ] },
        { "name": "showcase", "active": false, "rect": { "size": [504, 88] },
          "components": [ "ListHouseShowcase", { "type": "LayoutElement", "preferredHeight": 88 } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Clout", "anchor": "left", "at": [36, 0], "size": [72, 72], "sprite": "UI/Sprites/Voting/icon_clout" },
            { "use": "UI/Kit/Label", "name": "CloutText", "anchor": "left", "at": [120, 0], "size": [88, 56], "align": "MiddleLeft", "fontSize": 38 },
            { "use": "UI/Kit/ButtonPlain", "name": "SwitchButton", "anchor": "right", "at": [-166, 0], "size": [332, 88], "fontSize": 30, "onClick": "ListHouseShowcase.Toggle", "change": { "Base/Label": { "name": "switchLabel" } } },
            { "use": "UI/Kit/Label", "name": "ShowcaseTooltipText", "anchor": "stretchTop", "pivot": [0.5, 0], "at": [0, 8], "size": [0, 112], "fontSize": 28, "style": "GreyText" },
            { "use": "UI/Kit/Button", "name": "ShowcaseButton", "active": false, "anchor": "stretchBottom", "at": [0, -88], "size": [0, 144], "fontSize": 52, "key": "showcase_button", "label": "SHOWCASE", "onClick": "ListHouseShowcase.OnAppraiseButtonClicked" } ] },
        { "name": "List", "rect": { "size": [504, 144] }, "components": [ { "type": "LayoutElement", "preferredHeight": 144 } ],
          "children": [ { "use": "UI/Kit/ButtonGold", "name": "ListButton", "anchor": "stretch", "fontSize": 52, "key": "listHouse_button", "label": "LIST HOUSE", "onClick": "ListHouseUIScript.OnListButtonTapped" } ] } ] },
    { "use": "UI/Kit/Spinner", "name": "LoadingIcon", "active": false, "anchor": "bottomRight", "at": [-64, 72] } ] }
