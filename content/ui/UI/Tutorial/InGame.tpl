{ "name": "Lessons", "rect": { "anchor": "stretch" },
  "components": [ { "type": "Canvas", "sortingOrder": 40 }, { "type": "InGameTutorialMainManager", "overlay": "Overlay" },
    "IG_MS_VisitHouse", "IG_MS_BuyHouse", "IG_MS_GoBackToNeighborhood", "IG_MS_Landmark" ],
  "children": [ { "use": "UI/Tutorial/Overlay" } ] }
