{ "use": "UI/Tools/Panel", "name": "Camera", "title": "How fast the camera moves", "size": [640, 380], "active": false, "components": [ "CameraSettingsScript" ],
  "children": [
    { "name": "Fields", "rect": { "anchor": "stretch", "margins": [24, 100, 24, 76] },
      "components": [ { "type": "VerticalLayout", "spacing": 8, "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/Tools/FormLine", "label": "Nearer and farther", "content": [ { "use": "UI/Tools/Cell", "name": "ZoomInputField" } ] },
        { "use": "UI/Tools/FormLine", "label": "Up and down", "content": [ { "use": "UI/Tools/Cell", "name": "YawInputField" } ] },
        { "use": "UI/Tools/FormLine", "label": "Left and right", "content": [ { "use": "UI/Tools/Cell", "name": "PitchInputField" } ] } ] },
    { "use": "UI/Tools/Actions",
      "children": [
        { "use": "UI/Tools/Button", "name": "close", "label": "Close", "onClick": "ToolWindow.Cancel" },
        { "use": "UI/Tools/Button", "name": "orthographic", "label": "Flat view", "onClick": "UserInterfaceScript.ToggleOrthographicCamera" } ] } ] }
