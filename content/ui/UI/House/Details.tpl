{ "use": "UI/Kit/Popup", "name": "Details", "panelSize": [560, 520], "title": "My house", "key": "houseDetails_header", "closesByTapOutside": true,
  "components": [ "HouseDetailsUIScript" ],
  "content": [
    { "use": "UI/Kit/Image", "name": "houseTypeImage", "anchor": "top", "at": [0, -80], "size": [200, 160] },
    { "use": "UI/Kit/Label", "name": "houseTypeText", "anchor": "stretchTop", "at": [0, -192], "size": [0, 52], "fontSize": 38 },
    { "use": "UI/Kit/Label", "name": "Price", "anchor": "stretchTop", "at": [0, -262], "size": [-32, 48], "align": "MiddleLeft", "fontSize": 30, "key": "housePrice_label", "text": "House" },
    { "use": "UI/Kit/Label", "name": "houseCostText", "anchor": "stretchTop", "at": [0, -262], "size": [-32, 48], "align": "MiddleRight", "fontSize": 34 },
    { "use": "UI/Kit/Label", "name": "Work", "anchor": "stretchTop", "at": [0, -318], "size": [-32, 48], "align": "MiddleLeft", "fontSize": 30, "key": "houseRenovations_label", "text": "Renovations" },
    { "use": "UI/Kit/Label", "name": "renovationsCostText", "anchor": "stretchTop", "at": [0, -318], "size": [-32, 48], "align": "MiddleRight", "fontSize": 34 } ] }
