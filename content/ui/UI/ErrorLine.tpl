{ "use": "UI/Kit/Label", "name": "ErrorLine", "rect": { "anchor": "stretchTop", "at": [0, -160], "size": [-480, 64] }, "active": false, "style": "RedText", "components": [ "ErrorTextUIScript" ] }
