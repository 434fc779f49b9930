{ "use": "UI/HUD/RailButton", "name": "ScreenButton",
  "components": [ "HudScreenButton" ],
  "children": [ { "use": "UI/Kit/Badge", "name": "Badge" } ] }
