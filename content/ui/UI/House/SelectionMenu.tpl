{ "use": "UI/Kit/Panel", "name": "SelectionMenu", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "size": [600, 0] },
  "components": [ "GameSelectionUIScript" ],
  "change": { "Panel": { "margins": [16, 24, 0, 120],
    "children": [
      { "use": "UI/Kit/Header", "name": "Header", "title": "Renovate", "key": "renovationMenu_header" },
      { "use": "UI/Kit/CloseButton", "name": "exitButton", "anchor": "topRight", "at": [-40, -36], "onClick": "GameUIScript.Cancel" } ] } } }
