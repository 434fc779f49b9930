{ "name": "ChecklistButton", "rect": { "size": [200, 200] },
  "components": [ { "type": "ChecklistButton", "checklistNotification": "ChecklistButton/Badge", "stars": [ "ChecklistButton/Stars/Star0", "ChecklistButton/Stars/Star1", "ChecklistButton/Stars/Star2" ] } ],
  "children": [
    { "name": "BuyHouseSheen", "active": false, "rect": { "anchor": "stretch", "margins": [-56, -56, -56, -56] },
      "components": [ { "type": "Animator", "controller": "UI/HUD/Sheen" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Glow", "anchor": "stretch", "sprite": "UI/Sprites/UI/glow_gold" } ] },
    { "name": "ChecklistSheen", "active": false, "rect": { "anchor": "stretch", "margins": [-56, -56, -56, -56] },
      "components": [ { "type": "Animator", "controller": "UI/HUD/Sheen" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Glow", "anchor": "stretch", "sprite": "UI/Sprites/UI/glow_gold" } ] },
    { "use": "UI/Kit/RoundButton", "name": "ChecklistButton", "anchor": "stretch", "look": "UI/Sprites/UI/round_teal", "onClick": "HudTrips.MultiFunctionButtonClicked",
      "change": {
        "Base/Icon": { "active": false },
        "Base": { "children": [
          { "name": "ChecklistButtonBuyHouseIcon", "rect": { "anchor": "stretch" }, "children": [ { "use": "UI/Kit/Image", "name": "Icon", "at": [0, 4], "size": [128, 128], "sprite": "UI/Sprites/HUD/home" }, { "use": "UI/HUD/ButtonName", "key": "mainButton_houses", "text": "Houses" } ] },
          { "name": "ChecklistButtonChecklistIcon", "active": false, "rect": { "anchor": "stretch" }, "children": [ { "use": "UI/Kit/Image", "name": "Icon", "at": [0, 4], "size": [116, 116], "sprite": "UI/Sprites/HUD/checklist" }, { "use": "UI/HUD/ButtonName", "key": "mainButton_work", "text": "To do" } ] },
          { "name": "ChecklistButtonOffersIcon", "active": false, "rect": { "anchor": "stretch" }, "children": [ { "use": "UI/Kit/Image", "name": "Icon", "at": [0, 4], "size": [120, 120], "sprite": "UI/Sprites/HUD/sell" }, { "use": "UI/HUD/ButtonName", "key": "mainButton_buyers", "text": "Buyers" } ] } ] } },
      "children": [
        { "name": "Stars", "rect": { "anchor": "top", "at": [0, 36], "size": [200, 64] },
          "children": [
            { "use": "UI/HUD/StarsPlate", "anchor": "center", "at": [0, 0] },
            { "use": "UI/Kit/Image", "name": "Place0", "at": [-58, 4], "size": [52, 52], "sprite": "UI/Sprites/UI/star_empty" },
            { "use": "UI/Kit/Image", "name": "Place1", "at": [0, 4], "size": [52, 52], "sprite": "UI/Sprites/UI/star_empty" },
            { "use": "UI/Kit/Image", "name": "Place2", "at": [58, 4], "size": [52, 52], "sprite": "UI/Sprites/UI/star_empty" },
            { "use": "UI/HUD/ChecklistStar", "name": "Star0", "at": [-58, 4] },
            { "use": "UI/HUD/ChecklistStar", "name": "Star1", "at": [0, 4] },
            { "use": "UI/HUD/ChecklistStar", "name": "Star2", "at": [58, 4] } ] },
        { "use": "UI/Kit/Badge", "name": "Badge" } ] } ] }
