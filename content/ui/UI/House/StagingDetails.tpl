{ "use": "UI/Kit/Popup", "name": "StagingDetails", "panelSize": [620, 560], "title": "FURNITURE", "key": "stagingDetails_header", "closesByTapOutside": true,
  "components": [ "StagingDetailsUIScript" ],
  "content": [
    { "use": "UI/Kit/Image", "name": "styleImage", "anchor": "top", "at": [0, -84], "size": [168, 168] },
    { "use": "UI/Kit/Label", "name": "Taste", "anchor": "stretchTop", "at": [0, -200], "size": [-32, 44], "fontSize": 30, "style": "GreyText", "key": "stagingDetails_style", "text": "Buyers here like" },
    { "use": "UI/Kit/Label", "name": "styleText", "anchor": "stretchTop", "at": [0, -244], "size": [-32, 52], "fontSize": 38 },
    { "use": "UI/Kit/Label", "name": "Items", "anchor": "stretchTop", "at": [0, -310], "size": [-32, 48], "align": "MiddleLeft", "fontSize": 30, "key": "stagingDetails_items", "text": "Items placed" },
    { "use": "UI/Kit/Label", "name": "itemsText", "anchor": "stretchTop", "at": [0, -310], "size": [-32, 48], "align": "MiddleRight", "fontSize": 34 },
    { "use": "UI/Kit/Label", "name": "predictedGainTitleText", "anchor": "stretchTop", "at": [-80, -368], "size": [-192, 48], "align": "MiddleLeft", "fontSize": 28, "style": "GreyText" },
    { "use": "UI/Kit/Label", "name": "predictedGainText", "anchor": "stretchTop", "at": [0, -368], "size": [-32, 48], "align": "MiddleRight", "fontSize": 34 } ] }
