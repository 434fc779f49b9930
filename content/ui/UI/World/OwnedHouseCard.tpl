{ "use": "UI/Kit/Panel", "name": "OwnedHouseCard", "at": [0, -40], "size": [864, 820],
  "components": [ { "type": "MenuUIScript", "useDefaultBackButton": false } ],
  "change": { "Panel": { "children": [
    { "use": "UI/Kit/Header", "name": "Roof", "key": "yourHouse_header", "title": "Your House" },
    { "use": "UI/House/Portrait", "anchor": "top", "at": [0, -388], "size": [800, 516], "change": { "houseIcon": { "name": "ownedHousePhoto" } } },
    { "use": "UI/Kit/Stars", "name": "ownedHouseStars", "anchor": "bottomLeft", "at": [212, 92], "scale": 1.5 },
    { "use": "UI/Kit/Button", "name": "Visit", "anchor": "bottomRight", "at": [-232, 92], "size": [400, 116], "key": "enterHouse_button", "label": "GO THERE", "onClick": "NeighborhoodManagerScript.DoGoto" },
    { "use": "UI/Kit/CloseButton", "name": "Close", "anchor": "topRight", "at": [-24, -24], "onClick": "NeighborhoodManagerScript.Cancel" } ] } } }
