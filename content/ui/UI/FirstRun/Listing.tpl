{ "use": "UI/FirstRun/Menu", "name": "Listing", "panelSize": [1120, 672], "title": "SELL YOUR HOUSE", "key": "listHouse_header",
  "content": [
    { "use": "UI/FirstRun/Photo", "anchor": "topLeft", "at": [264, -188], "size": [520, 354] },
    { "use": "UI/Kit/Stars", "name": "Stars", "anchor": "topRight", "at": [-252, -60], "scale": 1.3 },
    { "use": "UI/Kit/Field", "name": "Target", "anchor": "topRight", "at": [-252, -230], "size": [480, 184],
      "children": [
        { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "at": [0, -36], "size": [-24, 44], "fontSize": 30, "style": "GreyText", "key": "targetPrice_label", "text": "Target price" },
        { "use": "UI/Kit/Image", "name": "Coin", "at": [-124, -28], "size": [88, 88], "sprite": "UI/Sprites/Misc/icon_capital" },
        { "use": "UI/Kit/Label", "name": "price", "at": [52, -28], "size": [248, 88], "align": "MiddleLeft", "fontSize": 60 } ] },
    { "use": "UI/Kit/ButtonGold", "name": "listButton", "anchor": "bottom", "at": [0, 56], "size": [440, 116], "key": "listHouse_button", "label": "LIST HOUSE" } ] }
