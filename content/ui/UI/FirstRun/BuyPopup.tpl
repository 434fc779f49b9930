{ "use": "UI/FirstRun/Menu", "name": "BuyPopup", "panelSize": [920, 480], "title": "CONTRACTOR", "key": "contractor",
  "content": [
    { "use": "UI/Kit/Label", "name": "Question", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -16], "size": [-64, 152], "fontSize": 40, "key": "firstHouse_hire", "text": "Hire a contractor for 250 hearts?" },
    { "use": "UI/Kit/PriceButton", "name": "yesButton", "anchor": "bottom", "at": [0, 60], "size": [360, 112], "icon": "UI/Sprites/Things/heart", "price": "250" } ] }
