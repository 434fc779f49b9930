{ "use": "UI/Tools/Panel", "name": "Files", "size": [720, 760], "components": [ { "type": "FileDialog", "acceptText": "Actions/accept/Base/Label" } ],
  "children": [
    { "use": "UI/Tools/PickList", "name": "files", "anchor": "stretch", "margins": [24, 160, 24, 76] },
    { "use": "UI/Tools/Cell", "name": "file", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 100], "size": [-48, 48], "hint": "Name of the file" },
    { "use": "UI/Tools/Actions",
      "children": [
        { "use": "UI/Tools/Button", "name": "accept", "label": "Load" },
        { "use": "UI/Tools/Button", "name": "remove", "label": "Delete" },
        { "use": "UI/Tools/Button", "name": "close", "label": "Cancel", "onClick": "ToolWindow.Cancel" } ] } ] }
