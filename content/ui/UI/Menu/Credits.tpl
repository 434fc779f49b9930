{ "use": "UI/Kit/Popup", "closesByTapOutside": true, "name": "Credits", "title": "CREDITS", "key": "credits_header", "panelSize": [1120, 800],
  "components": [ "MenuUIScript" ],
  "content": [
    { "use": "UI/Kit/ScrollList", "name": "List", "anchor": "stretch", "margins": [12, 4, 12, 4],
      "change": { "Viewport/Content": {
        "components": [ { "type": "VerticalLayout", "controlsHeight": true } ],
        "children": [ { "use": "UI/Kit/Label", "name": "CreditsText", "fontSize": 30, "align": "UpperCenter", "bold": false, "components": [ { "type": "Text", "bestFit": false } ] } ] } } } ] }
