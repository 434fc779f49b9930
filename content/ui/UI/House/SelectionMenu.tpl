{ "use": "UI/Kit/Panel", "name": "SelectionMenu", "rect": { "anchor": [0, 0, 0.3, 1], "margins": [20, 16, 20, 56] },
  "components": [ { "type": "GameSelectionUIScript", "menuTitle": "Panel/Header/Title", "stagingButton": "Tabs/stagingButton", "confirmStyleUIScript": "." }, "ConfirmStyleUIScript", "GestureListener" ],
  "children": [
    { "name": "Tabs", "rect": { "anchor": "topRight", "pivot": [0, 1], "at": [-6, -176], "size": [104, 224] }, "components": [ { "type": "VerticalLayout", "spacing": 16 } ],
      "children": [
        { "use": "UI/House/MenuTab", "name": "renovationButton", "icon": "UI/Sprites/Misc/icon_construction", "onClick": "GameSelectionUIScript.ShowTab(1)", "children": [ { "use": "UI/Kit/Badge", "name": "renovationNotification" } ] },
        { "use": "UI/House/MenuTab", "name": "stagingButton", "icon": "UI/Sprites/Misc/icon_staging", "onClick": "GameSelectionUIScript.ShowTab(2)", "children": [ { "use": "UI/Kit/Badge", "name": "stagingNotification" } ] },
        { "use": "UI/House/MenuTab", "name": "propButton", "icon": "UI/Sprites/Misc/icon_props", "onClick": "GameSelectionUIScript.ShowTab(3)", "children": [ { "use": "UI/Kit/Badge", "name": "propNotification" } ] } ] },
    { "use": "UI/Checklist/BlitzBadge", "anchor": "bottomRight", "pivot": [0, 0], "at": [20, 108], "size": [320, 84], "change": { "Content": { "fontSize": 34 } } },
    { "use": "UI/House/NeighborhoodStats", "name": "neighborhoodInfo", "anchor": "bottomRight", "pivot": [0, 0], "at": [-6, 20] } ],
  "change": { "Panel": {
    "children": [
      { "use": "UI/Kit/Header", "name": "Header", "rect": { "size": [32, 148] }, "change": { "Title": { "margins": [116, 44, 116, 8], "components": [ { "type": "Text", "wraps": false } ] } } },
      { "use": "UI/Kit/BackButton", "name": "backButton", "anchor": "topLeft", "at": [48, -36], "onClick": "GameSelectionUIScript.Cancel" },
      { "use": "UI/Kit/CloseButton", "name": "exitButton", "anchor": "topRight", "at": [-48, -36], "onClick": "GameSelectionUIScript.Exit" },
      { "use": "UI/Kit/Grid", "name": "techSelectionScrollPanel", "anchor": "stretch", "margins": [12, 20, 12, 120], "cellSize": [240, 268], "spacing": [12, 12],
        "change": { "Viewport/Content": { "components": [ "TallRows", { "type": "GridLayout", "alignsLastRow": true } ] } },
        "content": [ { "use": "UI/TechSelectButton", "name": "techButton" } ] },
      { "use": "UI/House/DecorMenu", "name": "propSelection", "active": false },
      { "name": "mutualCostPanel", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -110], "size": [-40, 60] },
        "components": [ "MutualCostPanel" ],
        "children": [
          { "name": "Grease", "rect": { "anchor": [0, 0, 0.29, 1] },
            "children": [
              { "use": "UI/Kit/Image", "name": "Drops", "anchor": "left", "at": [24, 0], "size": [48, 48], "sprite": "UI/Sprites/Things/drops" },
              { "use": "UI/Kit/Label", "name": "mutualCostSoftText", "anchor": "stretch", "margins": [54, 6, 4, 4], "fontSize": 38, "align": "MiddleLeft" } ] },
          { "name": "Time", "rect": { "anchor": [0.29, 0, 0.65, 1] },
            "children": [
              { "use": "UI/Kit/Image", "name": "Clock", "anchor": "left", "at": [24, 0], "size": [48, 48], "sprite": "UI/Sprites/Things/clock" },
              { "use": "UI/Kit/Label", "name": "mutualTimerText", "anchor": "stretch", "margins": [54, 6, 8, 4], "fontSize": 38, "align": "MiddleLeft" } ] },
          { "use": "UI/Kit/Bar", "name": "mutualCostLevelProgressBar", "anchor": [0.65, 0, 1, 1], "margins": [0, 8, 0, 8] } ] },
      { "use": "UI/Kit/ScrollList", "name": "renoSelectionScrollPanel", "anchor": "stretch", "margins": [12, 8, 12, 172],
        "content": [
          { "use": "UI/SelectionButton", "name": "renoButton" },
          { "use": "UI/House/ConfirmRow", "name": "confirmRow", "active": false, "size": [512, 126],
            "change": { "confirmRenoPanel": { "margins": [0, 14, 0, 0] }, "confirmRushPanel": { "margins": [0, 14, 0, 0] }, "confirmCollectPanel": { "margins": [0, 14, 0, 0] } } } ] },
      { "name": "stagingMenu", "active": false, "rect": { "anchor": "stretch" },
        "components": [ { "type": "StagingMenu", "menuTitle": "Header/Title", "backButton": "backButton", "mutualCostPanel": "mutualCostPanel", "neighborhoodInfo": "neighborhoodInfo" } ],
        "children": [
          { "use": "UI/Kit/Grid", "name": "stylesPanel", "anchor": "stretch", "margins": [12, 20, 12, 120], "cellSize": [240, 268], "spacing": [12, 12],
            "content": [
              { "use": "UI/RoomTypeButton", "name": "roomTypeButton" },
              { "use": "UI/TechSelectButton", "name": "styleButton" } ] },
          { "name": "stagingPage", "active": false, "rect": { "anchor": "stretch" },
            "components": [
              { "type": "StagingPage", "menuTitle": "Header/Title", "mutualCostPanel": "mutualCostPanel", "confirmStyleUIScript": "SelectionMenu", "confirmRow": "stagingConfirmRow", "neighborhoodInfo": "neighborhoodInfo" } ],
            "children": [
              { "use": "UI/Kit/ScrollList", "name": "stagingSelectionScrollPanel", "anchor": "stretch", "margins": [12, 140, 12, 180],
                "content": [
                  { "name": "placedPieces", "rect": { "size": [512, 132] },
                    "components": [
                      { "type": "GridLayout", "cellSize": [254, 214], "spacing": [4, 4], "alignment": "Top", "columns": 2, "alignsLastRow": true }, { "type": "SizeFitter", "vertical": "Preferred" } ],
                    "children": [
                      { "name": "placedPiece", "rect": { "size": [254, 214] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "color": "#DCF0F4", "raycastTarget": false } ],
                        "children": [ { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "margins": [-12, -8, -12, -20] } ] } ] },
                  { "name": "styleColors", "rect": { "size": [512, 140] },
                    "components": [
                      { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" }, { "type": "SizeFitter", "vertical": "Preferred" },
                      { "type": "VerticalLayout", "spacing": 4, "padding": [20, 16, 20, 20], "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
                    "children": [
                      { "use": "UI/House/SwatchStrip", "name": "styleColorStrip", "change": { "Colors": { "size": [472, 120], "components": [ "WideColumns", { "type": "GridLayout", "cellSize": [144, 112], "columns": 0, "rows": 1 } ] } } } ] },
                  { "name": "mixAndMatchCard", "rect": { "size": [512, 132] },
                    "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white" }, { "type": "Button", "looks": { "pressed": "#DDDDDD", "disabled": "#EEE6DA" }, "onClick": "StagingPage.MixAndMatch" } ],
                    "children": [
                      { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [74, 2], "size": [96, 96], "sprite": "UI/Sprites/Misc/icon_staging" },
                      { "use": "UI/Kit/Label", "name": "Name", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [40, -16], "size": [-208, 48], "fontSize": 34, "align": "MiddleLeft", "key": "staging_mixAndMatch_header", "text": "MIX & MATCH" },
                      { "use": "UI/Kit/Label", "name": "mixAndMatchHint", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [40, 20], "size": [-208, 44], "fontSize": 30, "style": "GreyText", "align": "MiddleLeft", "key": "staging_mixAndMatch_body", "text": "Choose piece by piece" },
                      { "name": "mixAndMatchLock", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [40, 18], "size": [-208, 48] },
                        "children": [
                          { "use": "UI/Kit/Image", "name": "Lock", "anchor": "left", "at": [22, 0], "size": [44, 44], "sprite": "UI/Sprites/Things/lock" },
                          { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [52, 0, 0, 0], "fontSize": 28, "style": "GreyText", "align": "MiddleLeft", "key": "staging_locked_label", "text": "Sell more houses to open this" } ] },
                      { "use": "UI/Kit/Image", "name": "Arrow", "anchor": "right", "at": [-44, 0], "size": [40, 40], "sprite": "UI/Sprites/UI/sign_down", "color": "#8A6B4F" } ] },
                  { "name": "pieces", "rect": { "size": [512, 96] },
                    "components": [ { "type": "VerticalLayout", "spacing": 12, "controlsWidth": true, "expandsWidth": true }, { "type": "SizeFitter", "vertical": "Preferred" } ],
                    "children": [
                      { "use": "UI/StagingItemButton", "name": "stagingButton" },
                      { "name": "listEnd", "rect": { "size": [512, 96] },
                        "children": [
                          { "use": "UI/Kit/ButtonPlain", "name": "removeStagingButton", "anchor": "stretch", "margins": [0, 0, 108, 0], "fontSize": 34, "key": "staging_removeAll_label", "label": "REMOVE ALL", "onClick": "StagingPage.RemoveAllPieces" },
                          { "use": "UI/Kit/RoundButton", "name": "backToTopStagingListButton", "anchor": "right", "at": [-48, 0], "size": [96, 96], "iconSize": [48, 48], "icon": "UI/Sprites/UI/sign_up", "onClick": "StagingPage.ScrollToTop", "change": { "Base/Icon": { "components": [ { "type": "Image", "color": "#8A6B4F" } ] } } } ] } ] },
                  { "name": "alternatives", "active": false, "rect": { "size": [512, 96] },
                    "components": [
                      { "type": "StagingAlternatives", "list": "stagingSelectionScrollPanel", "removeItemButton": "removeItemButton", "confirmStyleUIScript": "SelectionMenu" },
                      { "type": "VerticalLayout", "spacing": 12, "controlsWidth": true, "expandsWidth": true }, { "type": "SizeFitter", "vertical": "Preferred" } ],
                    "children": [
                      { "use": "UI/StagingItemButton", "name": "alternativeButton",
                        "change": { "colors": { "children": [ { "use": "UI/Kit/Button", "name": "placeButton", "size": [472, 96], "key": "staging_placeItem_button", "label": "PLACE IT", "onClick": "StagingAlternatives.PlacePiece", "components": [ { "type": "LayoutElement", "preferredHeight": 96 } ] } ] } } } ] } ] },
              { "use": "UI/Kit/ButtonPlain", "name": "removeItemButton", "active": false, "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 20], "size": [-40, 108], "key": "staging_removeItem_label", "label": "REMOVE ITEM", "onClick": "StagingAlternatives.RemovePiece" },
              { "use": "UI/House/ConfirmRow", "name": "stagingConfirmRow", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 20], "size": [-40, 108] } ] } ] } ] } } }
