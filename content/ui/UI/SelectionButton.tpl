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
        { "name": "Picture", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [8, 3], "size": [240, -22] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#F1E3CB", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
          "children": [ { "use": "UI/Kit/Image", "name": "materialTypeSample", "anchor": "stretch", "margins": [-12, 0, -12, 0] } ] },
        { "use": "UI/Kit/Label", "name": "frontMaterialText", "anchor": [0, 0.5, 1, 1], "margins": [264, 0, 16, 14], "fontSize": 36, "font": "Quicksand Heavy", "align": "MiddleLeft" },
        { "name": "materialTypeCostPanel", "rect": { "anchor": [0, 0, 1, 0.5], "margins": [260, 18, 16, 4] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [28, 0], "size": [60, 60], "sprite": "UI/Sprites/Misc/icon_capital" },
            { "use": "UI/Kit/Label", "name": "materialTypeCapitalCost", "anchor": "stretch", "margins": [68, 0, 0, 0], "fontSize": 40, "align": "MiddleLeft" } ] },
        { "name": "lockedOverlay", "active": false, "rect": { "anchor": [0, 0, 1, 0.5], "margins": [260, 16, 16, 0] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Lock", "anchor": "left", "at": [24, 0], "size": [44, 44], "sprite": "UI/Sprites/Things/lock" },
            { "use": "UI/Kit/Bar", "name": "lockedAmountNeeded", "anchor": "stretchMiddle", "at": [28, 0], "size": [-56, 40] },
            { "use": "UI/Kit/Label", "name": "lockedTypeText", "anchor": "stretch", "margins": [56, 0, 0, 0], "fontSize": 28, "style": "GreyText", "align": "MiddleLeft" } ] },
        { "name": "materialTypeNewColor", "active": false, "rect": { "anchor": "topRight", "at": [-22, -22], "size": [32, 32] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_coral", "raycastTarget": false } ] } ] },
    { "use": "UI/SponsorshipBanner", "name": "sponsorshipBanner", "active": false },
    { "use": "UI/House/ColorChoice", "name": "colors", "active": false } ] }
