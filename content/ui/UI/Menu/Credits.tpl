{ "use": "UI/Menu/SubPanel", "closesByTapOutside": true, "name": "Credits", "title": "CREDITS", "key": "credits_header", "panelSize": [1120, 800],
  "components": [ { "type": "MenuUIScript", "menuAnimUIObject": ".", "useDefaultBackButton": true } ],
  "change": { "Panel": { "children": [
    { "use": "UI/Kit/ScrollList", "name": "List", "anchor": "stretch", "margins": [48, 40, 48, 120],
      "change": { "Viewport/Content": {
        "components": [ { "type": "VerticalLayout", "controlsHeight": true } ],
        "children": [ { "use": "UI/Kit/Label", "name": "CreditsText", "fontSize": 30, "align": "UpperCenter", "bold": false, "components": [ { "type": "Text", "bestFit": false } ] } ] } } } ] } } }
