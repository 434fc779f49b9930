{ "use": "UI/Kit/RoundButton", "name": "RailButton", "size": [80, 80], "iconSize": [60, 60],
  "change": { "Base": { "components": [ { "type": "Image", "color": "#FFFFFF00" } ] } } }
