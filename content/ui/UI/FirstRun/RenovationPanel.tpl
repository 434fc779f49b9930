{ "use": "UI/Kit/Panel", "name": "RenovationPanel", "active": false, "rect": { "anchor": [0, 0, 0.3, 1], "margins": [20, 16, 20, 56] },
  "components": [ { "type": "TutorialRenovationPanel", "menuTitle": "Panel/Header/Title", "viewport": "." }, "ViewportShift" ],
  "children": [
    { "name": "Tabs", "rect": { "anchor": "topRight", "pivot": [0, 1], "at": [32, -176], "size": [104, 224] }, "components": [ { "type": "VerticalLayout", "spacing": 16 } ],
      "children": [
        { "use": "UI/House/MenuTab", "name": "renovationTab", "icon": "UI/Sprites/Misc/icon_construction" },
        { "use": "UI/House/MenuTab", "name": "stagingTab", "icon": "UI/Sprites/Misc/icon_staging" } ] } ],
  "change": { "Panel": {
    "children": [
      { "use": "UI/Kit/Header", "name": "Header", "rect": { "size": [32, 148] }, "change": { "Title": { "margins": [64, 44, 64, 8], "components": [ { "type": "Text", "wraps": false } ] } } },
      { "name": "cost", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -128], "size": [-40, 84] },
        "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
        "children": [
          { "use": "UI/Kit/Image", "name": "Drops", "anchor": "left", "at": [48, 0], "size": [56, 56], "sprite": "UI/Sprites/Things/drops" },
          { "use": "UI/Kit/Label", "name": "elbowGrease", "anchor": "left", "at": [150, -1], "size": [136, 52], "fontSize": 38, "align": "MiddleLeft" },
          { "use": "UI/Kit/Image", "name": "Clock", "anchor": "center", "at": [36, 0], "size": [56, 56], "sprite": "UI/Sprites/Things/clock" },
          { "use": "UI/Kit/Label", "name": "time", "anchor": "center", "at": [156, -1], "size": [168, 52], "fontSize": 38, "align": "MiddleLeft" } ] },
      { "use": "UI/Kit/Label", "name": "note", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -490], "size": [-96, 160], "fontSize": 40, "style": "GreyText", "key": "firstHouse_nothingBroken", "text": "Nothing to repair here!",
        "children": [ { "use": "UI/Kit/Image", "name": "Done", "anchor": "top", "at": [0, 120], "size": [240, 240], "sprite": "UI/Sprites/Things/done" } ] },
      { "name": "material", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -232], "size": [-40, 376] },
        "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
        "children": [
          { "name": "Picture", "rect": { "anchor": "stretch", "margins": [20, 96, 20, 20] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
            "children": [ { "use": "UI/Kit/Image", "name": "tin", "anchor": "stretch", "margins": [8, 8, 8, 8], "sprite": "UI/Sprites/Things/painttin" },
                          { "use": "UI/Kit/Image", "name": "materialIcon", "anchor": "stretch", "margins": [8, 8, 8, 8] } ] },
          { "use": "UI/Kit/Label", "name": "materialName", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 20], "size": [-40, 64], "fontSize": 38 } ] },
      { "name": "levels", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -590], "size": [-40, 200] },
        "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
        "children": [
          { "use": "UI/Kit/Label", "name": "startLevel", "anchor": "topLeft", "at": [92, -48], "size": [136, 48], "fontSize": 32 },
          { "use": "UI/Kit/Label", "name": "endLevel", "anchor": "topRight", "at": [-92, -48], "size": [136, 48], "fontSize": 32, "style": "GreyText" },
          { "use": "UI/Kit/Bar", "name": "Way", "anchor": "stretchTop", "at": [0, -48], "size": [-344, 36], "text": "" },
          { "use": "UI/Kit/Image", "name": "Lock", "anchor": "bottomLeft", "at": [60, 58], "size": [56, 56], "sprite": "UI/Sprites/UI/sign_lock", "color": "#8A7C6C" },
          { "use": "UI/Kit/Label", "name": "lockText", "anchor": "stretchBottom", "at": [36, 58], "size": [-128, 84], "fontSize": 30, "align": "MiddleLeft", "style": "GreyText" } ] },
      { "name": "palette", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -588], "size": [-40, 268] },
        "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
        "children": [
          { "name": "Colors", "rect": { "anchor": "stretch", "margins": [16, 20, 16, 20] }, "components": [ { "type": "GridLayout", "alignment": "Center", "alignsLastRow": true } ],
            "children": [ { "use": "UI/SwatchColorButton", "name": "color" } ] } ] },
      { "use": "UI/House/ConfirmButton", "name": "confirmButton", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 28], "size": [-40, 116], "label": "START", "key": "startRenovation_button", "icon": "UI/Sprites/Misc/icon_capital",
        "change": { "Base/Price/Label": { "name": "price" } } } ] } } }
