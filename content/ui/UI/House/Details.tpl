{ "use": "UI/Kit/Panel", "name": "Details", "rect": { "anchor": "topRight", "pivot": [1, 1], "at": [-40, -176], "size": [520, 420] },
  "components": [ { "type": "HouseDetailsUIScript", "menuAnimUIObject": ".", "useDefaultBackButton": true } ],
  "change": { "Panel": { "children": [
    { "use": "UI/Kit/Image", "name": "houseTypeImage", "anchor": "top", "at": [0, -100], "size": [180, 150] },
    { "use": "UI/Kit/Label", "name": "houseTypeText", "anchor": "stretchTop", "at": [0, -206], "size": [-64, 52], "fontSize": 38 },
    { "use": "UI/Kit/Label", "name": "Price", "anchor": "stretchTop", "at": [0, -272], "size": [-80, 48], "align": "MiddleLeft", "fontSize": 30, "key": "housePrice_label", "text": "House" },
    { "use": "UI/Kit/Label", "name": "houseCostText", "anchor": "stretchTop", "at": [0, -272], "size": [-80, 48], "align": "MiddleRight", "fontSize": 34 },
    { "use": "UI/Kit/Label", "name": "Work", "anchor": "stretchTop", "at": [0, -328], "size": [-80, 48], "align": "MiddleLeft", "fontSize": 30, "key": "houseRenovations_label", "text": "Renovations" },
    { "use": "UI/Kit/Label", "name": "renovationsCostText", "anchor": "stretchTop", "at": [0, -328], "size": [-80, 48], "align": "MiddleRight", "fontSize": 34 },
    { "use": "UI/Kit/CloseButton", "name": "CloseButton", "anchor": "topRight", "at": [-16, -16], "size": [72, 72], "onClick": "MenuUIScript.ShowHide(false)" } ] } } }
