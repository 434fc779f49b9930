{ "use": "UI/Kit/Card", "name": "Offer", "size": [440, 800],
  "components": [ { "type": "LimitedTimeOfferUI", "button": "Base", "BackgroundImage": "Base/Picture", "DarkBackgroundImage": "Base/Timer" } ],
  "change": { "Base": { "components": [ "Button" ] } },
  "content": [
    { "name": "Picture", "rect": { "anchor": "stretch", "margins": [16, 396, 16, 16] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#F18C32", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Rays", "anchor": "center", "size": [760, 760], "sprite": "UI/Sprites/UI/rays", "color": "#FFFFFF50" },
        { "use": "UI/Kit/Image", "name": "IconImage", "anchor": "stretch", "margins": [24, 32, 24, 20], "sprite": "UI/Sprites/Store Icons/starter_bundle" },
        { "use": "UI/Kit/Image", "name": "BasePackageIconImage", "active": false, "anchor": "bottomLeft", "at": [76, 92], "size": [132, 132], "sprite": "UI/Sprites/Store Icons/basket_of_hearts" },
        { "use": "UI/Kit/Image", "name": "BundleItemIconImage", "active": false, "anchor": "bottomRight", "at": [-76, 92], "size": [132, 132], "sprite": "UI/Sprites/Store Icons/basket_of_hearts" } ] },
    { "name": "Timer", "rect": { "anchor": "bottom", "at": [0, 394], "size": [280, 60] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "color": "#814221", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Clock", "anchor": "left", "at": [34, 2], "size": [56, 56], "sprite": "UI/Sprites/HUD/clock" },
        { "use": "UI/Kit/Label", "name": "TimerText", "anchor": "stretch", "margins": [60, 2, 20, 2], "text": "2d 5h", "fontSize": 34, "style": "WhiteText" } ] },
    { "use": "UI/Kit/Label", "name": "DescriptionText", "anchor": "stretchBottom", "at": [0, 340], "size": [-40, 36], "text": "WEEKEND SPECIAL", "fontSize": 28, "style": "GreyText" },
    { "use": "UI/Kit/Label", "name": "TitleText", "anchor": "stretchBottom", "at": [0, 294], "size": [-40, 56], "text": "Starter Bundle", "fontSize": 40 },
    { "use": "UI/Kit/Label", "name": "AmountText", "anchor": "stretchBottom", "at": [0, 222], "size": [-40, 88], "text": "300 Hearts", "fontSize": 38, "style": "RedText" },
    { "name": "Contents", "rect": { "anchor": "bottom", "at": [12, 222], "size": [384, 88] }, "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 8 } ],
      "children": [
        { "name": "content", "rect": { "size": [168, 80] }, "components": [ "ExtraReward" ],
          "children": [
            { "use": "UI/Kit/Image", "name": "icon", "anchor": "left", "at": [38, 0], "size": [76, 76] },
            { "use": "UI/Kit/Label", "name": "amount", "anchor": "stretch", "margins": [82, 8, 0, 8], "fontSize": 46, "font": "Quicksand Heavy", "align": "MiddleLeft" } ] } ] },
    { "use": "UI/Store/Price", "name": "Price", "anchor": "bottom", "at": [0, 120], "size": [328, 100], "change": { "heartIcon": { "active": false }, "PriceText": { "fontSize": 44 } } },
    { "use": "UI/Kit/Label", "name": "PurchasesLeftText", "anchor": "stretchBottom", "at": [0, 44], "size": [-40, 36], "text": "ONE-TIME PURCHASE", "fontSize": 28, "style": "GreyText" },
    { "name": "Sticker", "turn": 8, "rect": { "anchor": "topLeft", "at": [104, -60], "size": [224, 88] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/ribbon_coral", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "SavingText", "anchor": "stretch", "margins": [24, 12, 24, 16], "text": "44% BONUS", "fontSize": 30, "style": "WhiteText" } ] } ] }
