{ "name": "SelectionButton", "rect": { "size": [512, 148] },
  "components": [
    { "type": "SelectionButtonScript", "button": "Front" },
    { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" },
    { "type": "VerticalLayout", "controlsWidth": true, "controlsHeight": true, "expandsWidth": true },
    { "type": "SizeFitter", "vertical": "Preferred" } ],
  "children": [
    { "name": "Front", "rect": { "size": [512, 148] },
      "components": [ { "type": "LayoutElement", "preferredHeight": 148 }, { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent" ],
      "children": [
        { "name": "Picture", "rect": { "anchor": "left", "at": [78, 4], "size": [120, 120] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Image", "name": "materialTypeSample", "anchor": "stretch", "margins": [2, 2, 2, 2] } ] },
        { "use": "UI/Kit/Label", "name": "frontMaterialText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [66, -18], "size": [-180, 48], "fontSize": 34, "align": "MiddleLeft" },
        { "name": "materialTypeCostPanel", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [66, 24], "size": [-180, 52] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [24, 0], "size": [48, 48], "sprite": "UI/Sprites/Misc/icon_capital" },
            { "use": "UI/Kit/Label", "name": "materialTypeCapitalCost", "anchor": "stretch", "margins": [60, 0, 0, 0], "fontSize": 34, "align": "MiddleLeft" } ] },
        { "name": "lockedOverlay", "active": false, "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [66, 22], "size": [-180, 56] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Lock", "anchor": "left", "at": [24, 0], "size": [48, 48], "sprite": "UI/Sprites/Things/lock" },
            { "use": "UI/Kit/Bar", "name": "lockedAmountNeeded", "anchor": "stretch", "margins": [60, 6, 0, 6] },
            { "use": "UI/Kit/Label", "name": "lockedTypeText", "anchor": "stretch", "margins": [60, 0, 0, 0], "fontSize": 30, "style": "GreyText", "align": "MiddleLeft" } ] },
        { "name": "materialTypeNewColor", "active": false, "rect": { "anchor": "topRight", "at": [-22, -22], "size": [32, 32] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_coral", "raycastTarget": false } ] } ] },
    { "use": "UI/SponsorshipBanner", "name": "sponsorshipBanner", "active": false },
    { "use": "UI/House/ColorChoice", "name": "colors", "active": false } ] }
