{ "use": "UI/Kit/RoundButton", "name": "ScreenButton", "size": [100, 100], "iconSize": [76, 76],
  "components": [ "HudScreenButton" ],
  "children": [ { "use": "UI/Kit/Badge", "name": "Badge" } ] }
