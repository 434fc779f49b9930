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
          "children": [ { "use": "UI/Kit/Image", "name": "materialTypeSample", "anchor": "stretch", "margins": [10, 10, 10, 10] } ] },
        { "use": "UI/Kit/Label", "name": "frontMaterialText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [66, -18], "size": [-180, 48], "fontSize": 34, "align": "MiddleLeft" },
        { "name": "materialTypeCostPanel", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [66, 24], "size": [-180, 52] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [24, 0], "size": [48, 48], "sprite": "UI/Sprites/Misc/icon_capital" },
            { "use": "UI/Kit/Label", "name": "materialTypeCapitalCost", "anchor": "stretch", "margins": [60, 0, 0, 0], "fontSize": 34, "align": "MiddleLeft" } ] },
        { "name": "lockedOverlay", "active": false, "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [66, 22], "size": [-180, 56] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Lock", "anchor": "left", "at": [24, 0], "size": [48, 48], "sprite": "UI/Sprites/Things/lock" },
            { "use": "UI/Kit/Bar", "name": "lockedAmountNeeded", "anchor": "stretch", "margins": [60, 6, 0, 6] },
            { "use": "UI/Kit/Label", "name": "lockedTypeText", "anchor": "stretch", "margins": [60, 0, 0, 0], "fontSize": 28, "style": "GreyText", "align": "MiddleLeft" } ] },
        { "use": "UI/SponsorshipBanner", "name": "sponsorshipBanner", "active": false, "anchor": "bottomRight", "at": [-100, 40] },
        { "name": "materialTypeNewColor", "active": false, "rect": { "anchor": "topRight", "at": [-22, -22], "size": [32, 32] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_coral", "raycastTarget": false } ] } ] },
    { "name": "colorTypeOverlay", "active": false, "rect": { "size": [512, 100] },
      "components": [ { "type": "VerticalLayout", "spacing": 12, "padding": [20, 20, 20, 0], "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
      "children": [
        { "name": "Value", "rect": { "size": [472, 72] }, "components": [ { "type": "LayoutElement", "preferredHeight": 72 }, { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
          "children": [
            { "use": "UI/Kit/Label", "name": "potentialValueTitleText", "anchor": "stretch", "margins": [16, 4, 192, 4], "fontSize": 24, "style": "GreyText", "align": "MiddleLeft" },
            { "use": "UI/Kit/Label", "name": "potentialValueText", "anchor": "right", "at": [-100, 0], "size": [168, 52], "fontSize": 32, "align": "MiddleRight" } ] },
        { "name": "colorTypeSample", "rect": { "size": [472, 84] },
          "components": [ { "type": "SwatchStrip", "pickText": "colorOptions/pickButton/Base/Label" }, { "type": "VerticalLayout", "spacing": 12, "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
          "children": [
            { "name": "Colors", "rect": { "size": [472, 84] }, "components": [ { "type": "GridLayout", "cellSize": [80, 80], "spacing": [16, 16], "columns": 5, "padding": [0, 4, 0, 4] } ],
              "children": [ { "use": "UI/SwatchSlotButton", "name": "slot" }, { "use": "UI/SwatchColorButton", "name": "seasonColor" } ] },
            { "name": "colorOptions", "active": false, "rect": { "size": [472, 100] },
              "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false }, { "type": "VerticalLayout", "spacing": 12, "padding": [16, 16, 16, 16], "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
              "children": [
                { "name": "Options", "rect": { "size": [440, 84] }, "components": [ { "type": "GridLayout", "cellSize": [76, 76], "spacing": [12, 12], "columns": 5 } ],
                  "children": [ { "use": "UI/SwatchColorButton", "name": "color" } ] },
                { "use": "UI/Kit/Label", "name": "noColors", "active": false, "size": [440, 72], "fontSize": 28, "style": "GreyText", "text": "New colors come with levels and from crates.", "key": "swatch_missing_color_description",
                  "components": [ { "type": "LayoutElement", "preferredHeight": 72 } ] },
                { "use": "UI/Kit/Button", "name": "pickButton", "size": [440, 88], "onClick": "SwatchStrip.OnPickTapped", "components": [ { "type": "LayoutElement", "preferredHeight": 88 } ] } ] } ] } ] } ] }
