{ "use": "UI/Kit/RoundButton", "name": "ScreenButton",
  "components": [ "HudScreenButton" ],
  "children": [ { "use": "UI/Kit/Badge", "name": "Badge" } ] }
