{ "use": "UI/Kit/Panel", "name": "SelectionMenu", "rect": { "anchor": [0, 0, 0.3, 1], "margins": [16, 16, 16, 56] },
  "components": [ { "type": "GameSelectionUIScript", "menuTitle": "Panel/Header/Title", "confirmStyleUIScript": "." }, "ConfirmStyleUIScript" ],
  "children": [ { "use": "UI/House/NeighborhoodStats", "name": "neighborhoodInfo", "anchor": "bottomRight", "pivot": [0, 0], "at": [24, 8] },
    { "use": "UI/Checklist/BlitzBadge", "anchor": "bottomRight", "pivot": [0, 0], "at": [24, 128] } ],
  "change": { "Panel": {
    "children": [
      { "use": "UI/Kit/Header", "name": "Header" },
      { "use": "UI/Kit/BackButton", "name": "backButton", "anchor": "topLeft", "at": [40, -36], "onClick": "GameSelectionUIScript.Cancel" },
      { "use": "UI/Kit/CloseButton", "name": "exitButton", "anchor": "topRight", "at": [-40, -36], "onClick": "GameUIScript.Cancel" },
      { "use": "UI/Kit/Grid", "name": "techSelectionScrollPanel", "anchor": "stretch", "margins": [12, 20, 12, 120], "cellSize": [240, 268], "spacing": [12, 12],
        "content": [ { "use": "UI/TechSelectButton", "name": "techButton" } ] },
      { "name": "mutualCostPanel", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -124], "size": [-40, 120] },
        "components": [ "MutualCostPanel", { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
        "children": [
          { "use": "UI/Kit/Image", "name": "Drops", "anchor": "topLeft", "at": [44, -34], "size": [48, 48], "sprite": "UI/Sprites/Things/drops" },
          { "use": "UI/Kit/Label", "name": "mutualCostSoftText", "anchor": "topLeft", "at": [142, -36], "size": [136, 44], "fontSize": 34, "align": "MiddleLeft" },
          { "use": "UI/Kit/Image", "name": "Clock", "anchor": "top", "at": [28, -34], "size": [48, 48], "sprite": "UI/Sprites/Things/clock" },
          { "use": "UI/Kit/Label", "name": "mutualTimerText", "anchor": "top", "at": [152, -36], "size": [184, 44], "fontSize": 34, "align": "MiddleLeft" },
          { "use": "UI/Kit/Bar", "name": "mutualCostLevelProgressBar", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 12], "size": [-32, 44] } ] },
      { "use": "UI/Kit/ScrollList", "name": "renoSelectionScrollPanel", "anchor": "stretch", "margins": [12, 20, 12, 252],
        "content": [
          { "use": "UI/SelectionButton", "name": "renoButton" },
          { "use": "UI/House/ConfirmRow", "name": "confirmRow", "active": false } ] },
      { "use": "UI/House/StagingMenu", "name": "stagingMenu", "active": false } ] } } }
