{ "use": "UI/FirstRun/Menu", "name": "BuyMenu", "panelSize": [1120, 672], "title": "ITTY BITTY COTTAGE", "key": "firstHouse_name",
  "content": [
    { "use": "UI/FirstRun/Photo", "anchor": "topLeft", "at": [264, -188], "size": [520, 354] },
    { "use": "UI/Kit/Field", "name": "Problem", "anchor": "topRight", "at": [-252, -100], "size": [480, 176],
      "children": [
        { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "at": [0, -34], "size": [-24, 44], "fontSize": 28, "style": "GreyText", "key": "firstHouse_oneProblem", "text": "Only one problem area" },
        { "use": "UI/Kit/IconText", "name": "Paint", "anchor": "stretchBottom", "at": [0, 64], "size": [-24, 80], "icon": "UI/Sprites/Things/paint", "key": "exteriorPaint_header", "text": "Exterior Paint", "fontSize": 36 } ] },
    { "use": "UI/Kit/Image", "name": "Coin", "anchor": "topRight", "at": [-376, -276], "size": [104, 104], "sprite": "UI/Sprites/Misc/icon_capital" },
    { "use": "UI/Kit/Label", "name": "price", "anchor": "topRight", "at": [-180, -276], "size": [264, 96], "align": "MiddleLeft", "fontSize": 68 },
    { "use": "UI/Kit/ButtonGold", "name": "buyButton", "anchor": "bottom", "at": [0, 56], "size": [400, 116], "key": "buyHouse_button", "label": "BUY" } ] }
