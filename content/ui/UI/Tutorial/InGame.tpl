{ "name": "Lessons", "rect": { "anchor": "stretch" },
  "components": [ { "type": "Canvas", "sortingOrder": 40 }, { "type": "InGameTutorialMainManager", "overlay": "Overlay" },
    "IG_MS_VisitHouse", "IG_MS_BuyHouse", "IG_MS_GoBackToNeighborhood", "IG_MS_Landmark",
    { "type": "IG_MS_Contractors", "startsOnRequest": true }, { "type": "IG_MS_CollectRenovation", "startsOnRequest": true },
    "IG_MS_Tier2Skills", "IG_MS_FirstCityReward", "IG_MS_FirstCityUnlock",
    { "type": "IG_MS_EnteredNewCity", "repeatable": true }, "IG_MS_DailyGifts", "IG_MS_HouseTrees", "IG_MS_CollectTree", "IG_MS_MiniGame", "IG_MS_PollingPlace", "IG_MS_HouseProgression" ],
  "children": [ { "use": "UI/Tutorial/Overlay" } ] }
