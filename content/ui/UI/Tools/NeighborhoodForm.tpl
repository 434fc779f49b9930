{ "use": "UI/Tools/Panel", "name": "Neighborhood", "title": "Neighbourhood", "size": [640, 680], "active": false, "components": [ "CharacteristicsToolUIScript" ],
  "children": [
    { "name": "Fields", "rect": { "anchor": "stretch", "margins": [24, 100, 24, 76] },
      "components": [ { "type": "VerticalLayout", "spacing": 8, "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/Tools/FormLine", "label": "File", "content": [ { "use": "UI/Tools/Cell", "name": "file" } ] },
        { "use": "UI/Tools/FormLine", "label": "Name", "content": [ { "use": "UI/Tools/Cell", "name": "neighborhoodName" } ] },
        { "use": "UI/Tools/FormLine", "label": "Level", "content": [ { "use": "UI/Tools/Cell", "name": "level" } ] },
        { "use": "UI/Tools/FormLine", "label": "Highest price of a house", "content": [ { "use": "UI/Tools/Cell", "name": "maxHousePrice" } ] },
        { "use": "UI/Tools/FormLine", "label": "Buyers: family size", "content": [ { "use": "UI/Tools/Choice", "name": "buyers0" } ] },
        { "use": "UI/Tools/FormLine", "label": "Buyers: budget", "content": [ { "use": "UI/Tools/Choice", "name": "buyers1" } ] },
        { "use": "UI/Tools/FormLine", "label": "Buyers: lifestyle", "content": [ { "use": "UI/Tools/LongChoice", "name": "buyers2" } ] },
        { "use": "UI/Tools/FormLine", "label": "Buyers: taste", "content": [ { "use": "UI/Tools/Choice", "name": "buyers3" } ] } ] },
    { "use": "UI/Tools/Actions",
      "children": [
        { "use": "UI/Tools/Button", "name": "accept", "label": "Save", "onClick": "CharacteristicsToolUIScript.Accept" },
        { "use": "UI/Tools/Button", "name": "close", "label": "Cancel", "onClick": "ToolWindow.Cancel" } ] } ] }
