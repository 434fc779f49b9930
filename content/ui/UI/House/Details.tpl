{ "use": "UI/Kit/Popup", "name": "Details", "panelSize": [760, 800], "title": "My house", "key": "houseDetails_header", "closesByTapOutside": true,
  "components": [ "HouseDetailsUIScript" ],
  "content": [
    { "use": "UI/House/Portrait", "anchor": "top", "at": [0, -216], "size": [656, 428], "change": { "houseIcon": { "components": [ "HousePhoto" ] } } },
    { "name": "Type", "rect": { "anchor": "top", "at": [0, -476], "size": [656, 76] },
      "components": [ { "type": "HorizontalLayout", "spacing": 16, "alignment": "Center", "controlsWidth": true, "controlsHeight": true } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "houseTypeImage", "components": [ { "type": "LayoutElement", "preferredWidth": 88, "preferredHeight": 76 } ] },
        { "use": "UI/Kit/Label", "name": "houseTypeText", "fontSize": 46 } ] },
    { "use": "UI/Kit/Label", "name": "Price", "anchor": "stretchTop", "at": [0, -548], "size": [-48, 56], "align": "MiddleLeft", "fontSize": 36, "key": "housePrice_label", "text": "House" },
    { "use": "UI/Kit/Label", "name": "houseCostText", "anchor": "stretchTop", "at": [0, -548], "size": [-48, 56], "align": "MiddleRight", "fontSize": 40 },
    { "use": "UI/Kit/Label", "name": "Work", "anchor": "stretchTop", "at": [0, -608], "size": [-48, 56], "align": "MiddleLeft", "fontSize": 36, "key": "houseRenovations_label", "text": "Renovations" },
    { "use": "UI/Kit/Label", "name": "renovationsCostText", "anchor": "stretchTop", "at": [0, -608], "size": [-48, 56], "align": "MiddleRight", "fontSize": 40 } ] }
