{ "use": "UI/Kit/Popup", "name": "ListHouse", "panelSize": [1568, 872], "title": "SELL YOUR HOUSE", "key": "listHouse_header", "closesByTapOutside": true,
  "components": [ "ListHouseUIScript" ],
  "content": [
    { "name": "Garden", "rect": { "anchor": "stretch", "margins": [0, 0, 572, 0] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#B9DDA0", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "View", "at": [44, -8], "size": [2260, 875], "components": [ { "type": "Image", "overflows": true }, "HouseGardenView" ] },
        { "use": "UI/Kit/Image", "name": "Below", "anchor": "bottomLeft", "at": [176, 30], "size": [460, 200], "sprite": "UI/Sprites/UI/glow", "color": "#2E211870", "keepsAspect": false },
        { "use": "UI/Kit/Image", "name": "adviser", "anchor": "bottomLeft", "pivot": [0.5, 0], "at": [176, -76], "size": [432, 450], "sprite": "UI/Sprites/Tutorial/Expressions/Corvane/Default/serious",
          "children": [ { "use": "UI/Kit/Image", "name": "face", "anchor": [0.225, 0.42, 0.675, 0.82], "size": [0, 0], "sprite": "UI/Sprites/Tutorial/Expressions/Corvane/Default/nervous" } ] },
        { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "keepsAspect": false } ] },
    { "name": "Chances", "rect": { "anchor": "bottomLeft", "pivot": [0, 0], "at": [344, 28], "size": [556, 184] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/strip", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Stars", "name": "Stars", "anchor": "top", "at": [0, -12], "scale": 1.6 },
        { "use": "UI/Kit/Label", "name": "profitMessage", "anchor": "stretch", "margins": [28, 22, 28, 66], "fontSize": 38, "font": "Quicksand Heavy" } ] },
    { "name": "Decision", "rect": { "anchor": "stretchRight", "pivot": [1, 0.5], "at": [4, 0], "size": [560, 8] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream" }, { "type": "VerticalLayout", "spacing": 16, "padding": [20, 20, 20, 24], "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
      "children": [
        { "name": "Prices", "rect": { "size": [504, 400] }, "components": [ { "type": "LayoutElement", "flexibleHeight": 1 } ],
          "children": [
            { "name": "Price", "rect": { "anchor": [0, 0.45, 1, 1] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
              "children": [
                { "use": "UI/Kit/Sunburst", "color": "#147A80", "light": [84, -16], "change": { "Light/Rays": { "color": "#FFE9A860" }, "Light/Glow": { "color": "#FFF0C4B0" } } },
                { "use": "UI/Kit/Label", "name": "TargetLabel", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -14], "size": [-32, 48], "fontSize": 38, "style": "WhiteText", "key": "targetPrice_label", "text": "Target price" },
                { "use": "UI/Kit/Image", "name": "Coin", "anchor": [0, 0.4, 0, 0.4], "at": [84, 0], "size": [148, 148], "sprite": "UI/Sprites/Misc/icon_capital" },
                { "use": "UI/Kit/Label", "name": "housePriceText", "anchor": [0, 0.4, 1, 0.4], "at": [68, 0], "size": [-200, 128], "fontSize": 100, "style": "WhiteText_Outline" } ] },
            { "name": "boostPlace", "rect": { "anchor": "topRight", "at": [-88, -38], "size": [0, 0] } },
            { "name": "Facts", "rect": { "anchor": [0, 0, 1, 0.45] },
              "children": [
                { "use": "UI/Kit/Label", "name": "ProfitLabel", "anchor": [0, 0.8, 1, 0.8], "size": [-24, 40], "fontSize": 30, "style": "GreyText", "key": "expectedProfit_label", "text": "Profit without bidding war" },
                { "use": "UI/Kit/Label", "name": "CapitalLowText", "anchor": [0.5, 0.53, 0.5, 0.53], "pivot": [1, 0.5], "at": [-30, 0], "size": [220, 64], "align": "MiddleRight", "fontSize": 52 },
                { "use": "UI/Kit/Label", "name": "To", "anchor": [0.5, 0.53, 0.5, 0.53], "size": [52, 44], "fontSize": 30, "key": "to_label", "text": "to", "style": "GreyText" },
                { "use": "UI/Kit/Label", "name": "CapitalHighText", "anchor": [0.5, 0.53, 0.5, 0.53], "pivot": [0, 0.5], "at": [30, 0], "size": [220, 64], "align": "MiddleLeft", "fontSize": 52 },
                { "use": "UI/Kit/Label", "name": "WorkLabel", "anchor": [0.5, 0.18, 0.5, 0.18], "pivot": [1, 0.5], "at": [76, 0], "size": [304, 44], "align": "MiddleRight", "fontSize": 30, "style": "GreyText", "key": "unfinishedWork_label", "text": "Unfinished work" },
                { "use": "UI/Kit/Label", "name": "unfinishedWork", "anchor": [0.5, 0.18, 0.5, 0.18], "pivot": [0, 0.5], "at": [92, 0], "size": [148, 52], "align": "MiddleLeft", "fontSize": 38 } ] } ] },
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
          "children": [ { "use": "UI/Kit/ButtonGold", "name": "ListButton", "anchor": "stretch", "fontSize": 52, "key": "listHouse_button", "label": "LIST HOUSE", "onClick": "ListHouseUIScript.OnListButtonTapped", "change": { "Base/Label": { "components": [ { "type": "Text", "wraps": false } ] } } } ] } ] },
    { "use": "UI/Kit/Spinner", "name": "LoadingIcon", "active": false, "anchor": "bottomRight", "at": [-64, 72] } ] }
