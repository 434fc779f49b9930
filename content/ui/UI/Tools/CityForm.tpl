{ "use": "UI/Tools/Panel", "name": "City", "title": "City", "size": [640, 400], "active": false, "components": [ "CityForm" ],
  "children": [
    { "name": "Fields", "rect": { "anchor": "stretch", "margins": [24, 100, 24, 76] },
      "components": [ { "type": "VerticalLayout", "spacing": 8, "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/Tools/FormLine", "label": "Name", "content": [ { "use": "UI/Tools/Cell", "name": "cityName" } ] },
        { "use": "UI/Tools/FormLine", "label": "Level, from 1", "content": [ { "use": "UI/Tools/Cell", "name": "level" } ] },
        { "use": "UI/Tools/FormLine", "label": "It snows there", "content": [ { "name": "Box", "rect": {}, "children": [ { "use": "UI/Kit/CheckBox", "name": "allowSnow", "anchor": "left", "pivot": [0, 0.5], "at": [0, 0], "size": [48, 48] } ] } ] } ] },
    { "use": "UI/Tools/Actions",
      "children": [
        { "use": "UI/Tools/Button", "name": "accept", "label": "OK", "onClick": "CityForm.Accept" },
        { "use": "UI/Tools/Button", "name": "close", "label": "Cancel", "onClick": "ToolWindow.Cancel" } ] } ] }
