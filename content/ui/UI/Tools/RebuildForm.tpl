{ "use": "UI/Tools/Panel", "name": "Rebuild", "title": "Rebuild collections", "size": [640, 760], "active": false, "components": [ "RebuildCollectionsUIScript" ],
  "children": [
    { "name": "Fields", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -76], "size": [-48, 120] },
      "components": [ { "type": "VerticalLayout", "spacing": 8, "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/Tools/FormLine", "label": "Sets", "content": [ { "use": "UI/Tools/Choice", "name": "setType" } ] },
        { "use": "UI/Tools/FormLine", "label": "Rooms", "content": [ { "use": "UI/Tools/Choice", "name": "roomType" } ] } ] },
    { "use": "UI/Tools/PickList", "name": "templates", "anchor": "stretch", "margins": [24, 100, 24, 206] },
    { "use": "UI/Tools/Actions",
      "children": [
        { "use": "UI/Tools/Button", "name": "accept", "label": "Rebuild", "onClick": "RebuildCollectionsUIScript.Accept" },
        { "use": "UI/Tools/Button", "name": "all", "label": "All", "onClick": "RebuildCollectionsUIScript.ToggleAll" },
        { "use": "UI/Tools/Button", "name": "close", "label": "Cancel", "onClick": "ToolWindow.Cancel" } ] } ] }
