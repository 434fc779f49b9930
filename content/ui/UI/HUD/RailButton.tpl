{ "use": "UI/Kit/RoundButton", "name": "RailButton", "size": [96, 96], "iconSize": [64, 64],
  "change": { "Base": { "components": [ { "type": "Image", "color": "#FFFFFF00" } ] } } }
