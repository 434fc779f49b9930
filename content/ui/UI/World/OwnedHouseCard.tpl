{ "use": "UI/Kit/Panel", "name": "OwnedHouseCard", "size": [620, 340],
  "components": [ { "type": "MenuUIScript", "useDefaultBackButton": false } ],
  "change": { "Panel": { "children": [
    { "use": "UI/Kit/Header", "name": "Roof", "key": "yourHouse_header", "title": "Your House" },
    { "use": "UI/Kit/Button", "name": "Visit", "anchor": "bottom", "at": [0, 104], "size": [360, 108], "key": "enterHouse_button", "label": "GO THERE", "onClick": "NeighborhoodManagerScript.DoGoto" },
    { "use": "UI/Kit/CloseButton", "name": "Close", "anchor": "topRight", "at": [-24, -24], "onClick": "NeighborhoodManagerScript.Cancel" } ] } } }
