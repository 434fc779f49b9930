{ "name": "StagingItemButton", "rect": { "size": [512, 176] },
  "components": [
    { "type": "StagingItemButton", "button": "front" },
    { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" },
    { "type": "VerticalLayout", "controlsWidth": true, "controlsHeight": true, "expandsWidth": true },
    { "type": "SizeFitter", "vertical": "Preferred" } ],
  "children": [
    { "use": "UI/Kit/Label", "name": "categoryText", "active": false, "size": [512, 48], "fontSize": 30, "style": "GreyText", "components": [ { "type": "LayoutElement", "preferredHeight": 48 } ] },
    { "name": "front", "rect": { "size": [512, 176] },
      "components": [
        { "type": "LayoutElement", "preferredHeight": 176 }, { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button" }, "CanvasGroup",
        "CMAnimUIObjectScript", { "type": "Animator", "controller": "UI/Kit/UIKit", "unscaled": true } ],
      "children": [
        { "name": "Base", "rect": { "anchor": "stretch" },
          "children": [
            { "name": "setLine", "rect": { "anchor": "stretchLeft", "at": [17, 0], "size": [10, -36] }, "components": [ { "type": "Image", "color": "#1FB0A2", "raycastTarget": false } ] },
            { "name": "Picture", "rect": { "anchor": "left", "at": [112, 3], "size": [204, 154] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFEBC8", "raycastTarget": false } ],
              "children": [ { "use": "UI/Kit/Image", "name": "iconImage", "size": [200, 200] } ] },
            { "use": "UI/Kit/Label", "name": "titleText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [106, -24], "size": [-244, 68], "fontSize": 34, "font": "Quicksand Heavy", "align": "MiddleLeft" },
            { "name": "costPanel", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [80, 28], "size": [-296, 48] },
              "children": [
                { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [20, 0], "size": [40, 40], "sprite": "UI/Sprites/Misc/icon_capital" },
                { "use": "UI/Kit/Label", "name": "costText", "anchor": "stretch", "margins": [50, 0, 0, 0], "fontSize": 34, "align": "MiddleLeft" } ] },
            { "name": "Mark", "rect": { "anchor": "bottomRight", "at": [-44, 52], "size": [64, 64] },
              "children": [
                { "use": "UI/Kit/Image", "name": "setArrow", "size": [40, 40], "sprite": "UI/Sprites/UI/sign_down", "color": "#8A6B4F" },
                { "use": "UI/Kit/Image", "name": "openArrow", "size": [40, 40], "sprite": "UI/Sprites/UI/sign_up", "color": "#8A6B4F" },
                { "use": "UI/Kit/Image", "name": "preSelected", "size": [44, 44], "sprite": "UI/Sprites/UI/sign_check", "color": "#1FB0A2" },
                { "use": "UI/Kit/Image", "name": "inProgress", "anchor": "stretch", "sprite": "UI/Sprites/Things/hardhat" },
                { "use": "UI/Kit/Image", "name": "completed", "anchor": "stretch", "sprite": "UI/Sprites/Things/done" },
                { "use": "UI/Kit/Image", "name": "missing", "size": [44, 44], "sprite": "UI/Sprites/UI/sign_plus", "color": "#8A6B4F" } ] },
            { "name": "newColorText", "active": false, "rect": { "anchor": "topRight", "at": [-20, -20], "size": [28, 28] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_coral", "raycastTarget": false } ] } ] } ] },
    { "use": "UI/SponsorshipBanner", "name": "sponsorshipBanner", "active": false },
    { "use": "UI/House/ColorChoice", "name": "colors", "active": false } ] }
