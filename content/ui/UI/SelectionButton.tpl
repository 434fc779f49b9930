{ "name": "SelectionButton", "rect": { "size": [512, 196] },
  "components": [
    { "type": "SelectionButtonScript", "button": "Front" },
    { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" },
    { "type": "VerticalLayout", "controlsWidth": true, "controlsHeight": true, "expandsWidth": true },
    { "type": "SizeFitter", "vertical": "Preferred" } ],
  "children": [
    { "name": "Front", "rect": { "size": [512, 196] },
      "components": [ { "type": "LayoutElement", "preferredHeight": 196 }, { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent" ],
      "children": [
        { "name": "open", "rect": { "anchor": "stretch" },
          "children": [
            { "name": "Picture", "rect": { "anchor": "stretch", "margins": [8, 90, 8, 8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#1C7C8C", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
              "children": [ { "use": "UI/Kit/Image", "name": "Glow", "size": [620, 620], "sprite": "UI/Sprites/UI/glow", "color": "#FFEDBE" }, { "use": "UI/Kit/Image", "name": "sample", "anchor": "stretch", "margins": [0, -8, 0, -8] } ] },
            { "use": "UI/Kit/Label", "name": "nameText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [-100, 16], "size": [-240, 64], "fontSize": 42, "font": "Quicksand Heavy", "align": "MiddleLeft" },
            { "name": "price", "rect": { "anchor": "bottomRight", "pivot": [1, 0], "at": [-14, 12], "size": [184, 70] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_gold", "raycastTarget": false } ],
              "children": [
                { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [42, 4], "size": [56, 56], "sprite": "UI/Sprites/Misc/icon_capital" },
                { "use": "UI/Kit/Label", "name": "priceText", "anchor": "stretch", "margins": [74, 8, 12, 2], "style": "DarkBrownText", "font": "Quicksand Heavy", "fontSize": 38, "align": "MiddleLeft" } ] } ] },
        { "name": "locked", "active": false, "rect": { "anchor": "stretch" },
          "children": [
            { "name": "Picture", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [8, 2], "size": [212, -20] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#7CBFE2", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
              "children": [ { "use": "UI/Kit/Image", "name": "Glow", "size": [340, 340], "sprite": "UI/Sprites/UI/glow" }, { "use": "UI/Kit/Image", "name": "lockedSample", "anchor": "stretch", "margins": [6, 6, 6, 6] } ] },
            { "use": "UI/Kit/Image", "name": "Lock", "anchor": "bottomLeft", "at": [216, 40], "size": [56, 56], "sprite": "UI/Sprites/Things/lock" },
            { "use": "UI/Kit/Label", "name": "lockedName", "anchor": [0, 0.5, 1, 1], "margins": [236, 0, 16, 16], "fontSize": 36, "font": "Quicksand Heavy", "align": "MiddleLeft" },
            { "use": "UI/Kit/Bar", "name": "lockedAmountNeeded", "anchor": [0, 0, 1, 0.5], "margins": [256, 24, 24, 20], "change": { "ProgressBarText": { "fontSize": 28, "font": "Quicksand" } } },
            { "use": "UI/Kit/Label", "name": "lockedTypeText", "anchor": [0, 0, 1, 0.5], "margins": [256, 14, 16, 0], "fontSize": 28, "style": "GreyText", "align": "MiddleLeft" } ] },
        { "name": "materialTypeNewColor", "active": false, "rect": { "anchor": "topRight", "at": [-22, -22], "size": [32, 32] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_coral", "raycastTarget": false } ] } ] },
    { "use": "UI/SponsorshipBanner", "name": "sponsorshipBanner", "active": false },
    { "use": "UI/House/ColorChoice", "name": "colors", "active": false } ] }
