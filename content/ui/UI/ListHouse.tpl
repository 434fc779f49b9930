{ "use": "UI/Kit/Popup", "name": "ListHouse", "panelSize": [1568, 872], "title": "SELL YOUR HOUSE", "key": "listHouse_header", "closesByTapOutside": true,
  "components": [ "ListHouseUIScript" ],
  "content": [
    { "name": "Garden", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#B9DDA0", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "View", "at": [-304, -8], "size": [2260, 875], "components": [ { "type": "Image", "overflows": true }, "HouseGardenView" ] },
        { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "keepsAspect": false } ] },
    { "name": "Chances", "rect": { "anchor": "bottomLeft", "pivot": [0, 0], "at": [24, 24], "size": [860, 96] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/strip", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Stars", "name": "Stars", "anchor": "left", "at": [160, 2], "scale": 1.25 },
        { "use": "UI/Kit/Label", "name": "profitMessage", "anchor": "stretch", "margins": [320, 8, 32, 8], "align": "MiddleLeft", "fontSize": 38, "font": "Quicksand Heavy" } ] },
    { "name": "Decision", "rect": { "anchor": "stretchRight", "pivot": [1, 0.5], "at": [-16, 0], "size": [552, -32] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" }, { "type": "VerticalLayout", "spacing": 16, "padding": [28, 20, 28, 28], "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
      "children": [
        { "name": "Prices", "rect": { "size": [504, 400] }, "components": [ { "type": "LayoutElement", "flexibleHeight": 1 } ],
          "children": [
            { "use": "UI/Kit/Label", "name": "TargetLabel", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, 0], "size": [0, 52], "fontSize": 42, "key": "targetPrice_label", "text": "Target price" },
            { "name": "boostPlace", "rect": { "anchor": "topRight", "at": [-88, -38], "size": [0, 0] } },
            { "use": "UI/Kit/Image", "name": "Coin", "anchor": [0, 0.71, 0, 0.71], "at": [72, 0], "size": [136, 136], "sprite": "UI/Sprites/Misc/icon_capital" },
            { "use": "UI/Kit/Label", "name": "housePriceText", "anchor": [1, 0.71, 1, 0.71], "pivot": [1, 0.5], "size": [340, 120], "align": "MiddleLeft", "fontSize": 92, "font": "Quicksand Heavy" },
            { "name": "Line", "rect": { "anchor": [0, 0.52, 1, 0.52], "size": [-32, 4] }, "components": [ { "type": "Image", "color": "#EADBBF", "raycastTarget": false } ] },
            { "name": "Facts", "rect": { "anchor": [0, 0, 1, 0.52] },
              "children": [
                { "use": "UI/Kit/Label", "name": "ProfitLabel", "anchor": [0, 0.8, 1, 0.8], "size": [-40, 44], "fontSize": 34, "style": "GreyText", "key": "expectedProfit_label", "text": "Profit without bidding war" },
                { "use": "UI/Kit/Label", "name": "CapitalLowText", "anchor": [0.5, 0.56, 0.5, 0.56], "pivot": [1, 0.5], "at": [-32, 0], "size": [204, 60], "align": "MiddleRight", "fontSize": 46 },
                { "use": "UI/Kit/Label", "name": "To", "anchor": [0.5, 0.56, 0.5, 0.56], "size": [52, 48], "fontSize": 34, "key": "to_label", "text": "to", "style": "GreyText" },
                { "use": "UI/Kit/Label", "name": "CapitalHighText", "anchor": [0.5, 0.56, 0.5, 0.56], "pivot": [0, 0.5], "at": [32, 0], "size": [204, 60], "align": "MiddleLeft", "fontSize": 46 },
                { "use": "UI/Kit/Label", "name": "WorkLabel", "anchor": [0.5, 0.22, 0.5, 0.22], "pivot": [1, 0.5], "at": [68, 0], "size": [296, 48], "align": "MiddleRight", "fontSize": 34, "style": "GreyText", "key": "unfinishedWork_label", "text": "Unfinished work" },
                { "use": "UI/Kit/Label", "name": "unfinishedWork", "anchor": [0.5, 0.22, 0.5, 0.22], "pivot": [0, 0.5], "at": [88, 0], "size": [148, 60], "align": "MiddleLeft", "fontSize": 46 } ] } ] },
        { "use": "UI/Kit/Label", "name": "ListDisabledTooltipText", "fontSize": 28, "style": "RedText", "key": "listingRenovationActive_tooltip", "text": "Your worker is currently renovating this house. You can list this house when all jobs are completed and collected.",
          "components": [ { "type": "LayoutElement", "preferredHeight": 136 } ] },
        { "name": "showcase", "active": false, "rect": { "size": [504, 88] },
          "components": [ "ListHouseShowcase", { "type": "VerticalLayout", "spacing": 8, "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
          "children": [
            { "use": "UI/Kit/Label", "name": "ShowcaseTooltipText", "fontSize": 28, "style": "GreyText", "components": [ { "type": "LayoutElement", "preferredHeight": 80 } ] },
            { "name": "Choice", "rect": { "size": [504, 88] }, "components": [ { "type": "LayoutElement", "preferredHeight": 88 } ],
              "children": [
                { "use": "UI/Kit/Image", "name": "Clout", "anchor": "left", "at": [36, 0], "size": [72, 72], "sprite": "UI/Sprites/Voting/icon_clout" },
                { "use": "UI/Kit/Label", "name": "CloutText", "anchor": "left", "at": [120, 0], "size": [88, 56], "align": "MiddleLeft", "fontSize": 38 },
                { "use": "UI/Kit/ButtonPlain", "name": "SwitchButton", "anchor": "right", "at": [-166, 0], "size": [332, 88], "onClick": "ListHouseShowcase.Toggle", "change": { "Base/Label": { "name": "switchLabel", "fontSize": 30 } } } ] },
            { "use": "UI/Kit/Button", "name": "ShowcaseButton", "active": false, "ignoresLayout": true, "anchor": "stretchBottom", "at": [0, -88], "size": [0, 144], "fontSize": 52, "key": "showcase_button", "label": "SHOWCASE", "onClick": "ListHouseShowcase.OnAppraiseButtonClicked", "components": [ "LayoutElement" ] } ] },
        { "name": "List", "rect": { "size": [504, 144] }, "components": [ { "type": "LayoutElement", "preferredHeight": 144 } ],
          "children": [ { "use": "UI/Kit/ButtonGold", "name": "ListButton", "anchor": "stretch", "fontSize": 52, "key": "listHouse_button", "label": "LIST HOUSE", "onClick": "ListHouseUIScript.OnListButtonTapped" } ] } ] },
    { "use": "UI/Kit/Spinner", "name": "LoadingIcon", "active": false, "anchor": "bottomRight", "at": [-64, 72] } ] }
