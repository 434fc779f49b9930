{ "name": "SwatchStrip", "rect": { "size": [472, 84] },
  "components": [ { "type": "SwatchStrip", "pickText": "colorOptions/pickButton/Base/Label" }, { "type": "VerticalLayout", "spacing": 12, "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
  "children": [
    { "name": "Colors", "rect": { "size": [472, 264] }, "components": [ { "type": "LayoutElement", "minWidth": 0, "preferredWidth": 0 }, { "type": "GridLayout", "cellSize": [149, 122], "spacing": [12, 12], "columns": 3, "padding": [0, 4, 0, 4], "alignment": "Top", "alignsLastRow": true } ],
      "children": [ { "use": "UI/SwatchSlotButton", "name": "slot" }, { "use": "UI/SwatchColorButton", "name": "seasonColor" } ] },
    { "name": "colorOptions", "active": false, "rect": { "size": [472, 100] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false }, { "type": "VerticalLayout", "spacing": 12, "padding": [16, 16, 16, 16], "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
      "children": [
        { "name": "Options", "rect": { "size": [440, 84] }, "components": [ { "type": "GridLayout", "cellSize": [76, 84], "spacing": [12, 12], "columns": 5 } ],
          "children": [ { "use": "UI/SwatchColorButton", "name": "color" } ] },
        { "use": "UI/Kit/Label", "name": "noColors", "active": false, "size": [440, 72], "fontSize": 30, "style": "GreyText",
          "components": [ { "type": "LayoutElement", "preferredHeight": 72 } ] },
        { "use": "UI/Kit/ButtonGold", "name": "storeButton", "active": false, "size": [440, 88], "key": "store_button", "label": "STORE", "onClick": "SwatchStrip.OnStoreTapped", "components": [ { "type": "LayoutElement", "preferredHeight": 88 } ] },
        { "use": "UI/Kit/Button", "name": "pickButton", "size": [440, 88], "onClick": "SwatchStrip.OnPickTapped", "components": [ { "type": "LayoutElement", "preferredHeight": 88 } ] } ] } ] }
