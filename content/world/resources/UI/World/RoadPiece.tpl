{ "use": "UI/Kit/Image", "name": "Road", "size": [1001, 625], "components": [ { "type": "LargePicture", "picture": "moment_road" } ],
  "children": [ { "use": "UI/Kit/Image", "name": "Bank", "anchor": "top", "at": [0, 60], "size": [1001, 150], "components": [ { "type": "LargePicture", "picture": "moment_bank" } ] } ] }
