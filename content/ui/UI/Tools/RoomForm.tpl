{ "use": "UI/Tools/Panel", "name": "Room", "title": "Room", "size": [640, 760], "active": false, "components": [ "RoomToolUIScript" ],
  "children": [
    { "name": "Fields", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -76], "size": [-48, 300] },
      "components": [ { "type": "VerticalLayout", "spacing": 8, "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/Tools/FormLine", "label": "Type", "content": [ { "use": "UI/Tools/Choice", "name": "roomType" } ] },
        { "use": "UI/Tools/FormLine", "label": "Size, such as 5x6", "content": [ { "use": "UI/Tools/Cell", "name": "roomSize" } ] },
        { "use": "UI/Tools/FormLine", "label": "Number", "content": [ { "use": "UI/Tools/Cell", "name": "roomNumber" } ] },
        { "use": "UI/Tools/FormLine", "label": "Name", "content": [ { "name": "roomName", "rect": { "size": [300, 52] }, "components": [ { "type": "Text", "fontSize": 22, "bold": true, "color": "#2B7F77", "alignment": "MiddleLeft", "raycastTarget": false } ] } ] },
        { "use": "UI/Tools/FormLine", "label": "There from the start", "content": [ { "name": "Box", "rect": {}, "children": [ { "use": "UI/Kit/CheckBox", "name": "startWith", "anchor": "left", "pivot": [0, 0.5], "at": [0, 0], "size": [48, 48] } ] } ] } ] },
    { "name": "LinkTitle", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -390], "size": [-48, 40] },
      "components": [ { "type": "Text", "text": "Is linked to:", "fontSize": 22, "bold": true, "color": "#43352B", "alignment": "MiddleLeft", "raycastTarget": false } ] },
    { "use": "UI/Tools/PickList", "name": "links", "anchor": "stretch", "margins": [24, 100, 24, 432] },
    { "use": "UI/Tools/Actions",
      "children": [
        { "use": "UI/Tools/Button", "name": "accept", "label": "OK", "onClick": "RoomToolUIScript.Save" },
        { "use": "UI/Tools/Button", "name": "remove", "label": "Delete", "onClick": "RoomToolUIScript.Delete" },
        { "use": "UI/Tools/Button", "name": "close", "label": "Cancel", "onClick": "ToolWindow.Cancel" } ] } ] }
