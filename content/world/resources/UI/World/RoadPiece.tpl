{ "use": "UI/Kit/Image", "name": "Road", "size": [1001, 625], "components": [ { "type": "LargePicture", "picture": "moment_road" } ] }
