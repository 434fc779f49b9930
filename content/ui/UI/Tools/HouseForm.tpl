{ "use": "UI/Tools/Panel", "name": "House", "title": "House", "size": [640, 520], "active": false, "components": [ "HouseForm" ],
  "children": [
    { "name": "Fields", "rect": { "anchor": "stretch", "margins": [24, 100, 24, 76] },
      "components": [ { "type": "VerticalLayout", "spacing": 8, "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/Tools/FormLine", "label": "Name", "content": [ { "use": "UI/Tools/Cell", "name": "houseName" } ] },
        { "use": "UI/Tools/FormLine", "label": "Style", "content": [ { "use": "UI/Tools/Choice", "name": "style" } ] },
        { "use": "UI/Tools/FormLine", "label": "Price of the lot", "content": [ { "use": "UI/Tools/Cell", "name": "price" } ] },
        { "use": "UI/Tools/FormLine", "label": "Entrance floor", "content": [ { "use": "UI/Tools/Cell", "name": "entrance" } ] },
        { "use": "UI/Tools/FormLine", "label": "Starting level, least and most", "content": [ { "use": "UI/Tools/Cell", "name": "least" }, { "use": "UI/Tools/Cell", "name": "most" } ] } ] },
    { "use": "UI/Tools/Actions",
      "children": [
        { "use": "UI/Tools/Button", "name": "accept", "label": "OK", "onClick": "HouseForm.Accept" },
        { "use": "UI/Tools/Button", "name": "close", "label": "Cancel", "onClick": "ToolWindow.Cancel" } ] } ] }
