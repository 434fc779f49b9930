{ "use": "UI/Kit/Image", "name": "Bearer", "size": [288, 284], "pivot": [0.5, 0],
  "children": [ { "use": "UI/Kit/Image", "name": "Glad", "active": false, "anchor": "bottom", "at": [-3.5, 173], "size": [122.4, 112.8] } ] }
