{ "use": "UI/FirstRun/Menu", "name": "BuyMenu", "panelSize": [1440, 780], "title": "ITTY BITTY COTTAGE", "key": "firstHouse_name",
  "content": [
    { "use": "UI/FirstRun/Photo", "anchor": "topLeft", "at": [456, -302], "size": [912, 600] },
    { "use": "UI/Kit/Field", "name": "Problem", "anchor": "topRight", "at": [-210, -160], "size": [420, 320],
      "children": [
        { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "at": [0, -36], "size": [-24, 44], "fontSize": 30, "key": "firstHouse_oneProblem", "text": "Only one problem area" },
        { "use": "UI/Kit/Image", "name": "Warning", "anchor": "topLeft", "at": [52, -104], "size": [72, 72], "sprite": "UI/Sprites/Misc/icon_report" },
        { "use": "UI/Kit/Image", "name": "Tin", "at": [0, -4], "size": [184, 184], "sprite": "UI/Sprites/Things/paint" },
        { "use": "UI/Kit/Label", "name": "Paint", "anchor": "stretchBottom", "at": [0, 38], "size": [-24, 52], "key": "exteriorPaint_header", "text": "Exterior Paint", "fontSize": 36 } ] },
    { "use": "UI/Kit/Image", "name": "Coin", "anchor": "bottomRight", "at": [-338, 218], "size": [128, 128], "sprite": "UI/Sprites/Misc/icon_capital" },
    { "use": "UI/Kit/Label", "name": "price", "anchor": "bottomRight", "at": [-146, 212], "size": [260, 96], "align": "MiddleLeft", "fontSize": 72 },
    { "use": "UI/Kit/ButtonGold", "name": "buyButton", "anchor": "bottomRight", "at": [-210, 72], "size": [420, 132], "fontSize": 52, "key": "buyHouse_button", "label": "BUY" } ] }
