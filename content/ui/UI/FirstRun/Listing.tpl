{ "use": "UI/FirstRun/Menu", "name": "Listing", "panelSize": [1224, 640], "title": "SELL YOUR HOUSE", "key": "listHouse_header",
  "content": [
    { "use": "UI/FirstRun/Photo", "anchor": "topLeft", "at": [352, -232], "size": [704, 460] },
    { "use": "UI/House/ForSaleTag", "anchor": "topLeft", "at": [630, 8] },
    { "use": "UI/Kit/Stars", "name": "Stars", "anchor": "topRight", "at": [-210, -52], "scale": 1.4 },
    { "use": "UI/Kit/Field", "name": "Target", "anchor": "topRight", "at": [-210, -210], "size": [420, 184],
      "children": [
        { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "at": [0, -36], "size": [-24, 44], "fontSize": 30, "style": "GreyText", "key": "targetPrice_label", "text": "Target price" },
        { "use": "UI/Kit/Image", "name": "Coin", "at": [-128, -24], "size": [104, 104], "sprite": "UI/Sprites/Misc/icon_capital" },
        { "use": "UI/Kit/Label", "name": "price", "at": [52, -26], "size": [248, 88], "align": "MiddleLeft", "fontSize": 64 } ] },
    { "use": "UI/Kit/ButtonGold", "name": "listButton", "anchor": "bottomRight", "at": [-210, 72], "size": [420, 132], "key": "listHouse_button", "label": "LIST HOUSE" } ] }
