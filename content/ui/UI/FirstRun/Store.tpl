{ "use": "UI/FirstRun/Menu", "name": "Store", "panelSize": [880, 704], "title": "STORE", "key": "store_button",
  "content": [
    { "use": "UI/Kit/Card", "name": "contractor", "size": [480, 520],
      "content": [
        { "use": "UI/Kit/Label", "name": "Name", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -20], "size": [-32, 64], "fontSize": 42, "key": "contractor", "text": "CONTRACTOR" },
        { "use": "UI/Kit/Image", "name": "Worker", "at": [0, 24], "size": [272, 272], "sprite": "UI/Sprites/Store Icons/icon_worker_thumb_up" },
        { "use": "UI/Kit/PriceButton", "name": "Price", "anchor": "bottom", "at": [0, 76], "size": [320, 104], "icon": "UI/Sprites/Things/heart", "price": "250" } ] } ] }
