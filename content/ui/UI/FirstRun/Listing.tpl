{ "use": "UI/FirstRun/Menu", "name": "Listing", "panelSize": [1440, 696], "title": "SELL YOUR HOUSE", "key": "listHouse_header",
  "content": [
    { "use": "UI/House/LargePhoto", "anchor": "topLeft", "pivot": [0, 1], "size": [844, 544] },
    { "use": "UI/House/ForSaleTag", "anchor": "topLeft", "at": [744, 12], "scale": 1.2 },
    { "use": "UI/Kit/Stars", "name": "Stars", "anchor": "topRight", "at": [-240, -60], "scale": 1.6 },
    { "name": "Target", "rect": { "anchor": "topRight", "at": [-240, -244], "size": [480, 208] },
      "children": [
        { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 48], "fontSize": 38, "key": "targetPrice_label", "text": "Target price" },
        { "use": "UI/Kit/Image", "name": "Coin", "anchor": "left", "at": [76, -16], "size": [144, 144], "sprite": "UI/Sprites/Misc/icon_capital" },
        { "use": "UI/Kit/Label", "name": "price", "anchor": "right", "pivot": [1, 0.5], "at": [0, -16], "size": [320, 120], "align": "MiddleLeft", "fontSize": 92, "font": "Quicksand Heavy" } ] },
    { "use": "UI/Kit/ButtonGold", "name": "listButton", "anchor": "bottomRight", "at": [-240, 72], "size": [480, 136], "fontSize": 52, "key": "listHouse_button", "label": "LIST HOUSE" } ] }
