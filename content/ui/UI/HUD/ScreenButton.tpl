{ "use": "UI/HUD/RailButton", "name": "ScreenButton",
  "components": [ "HudScreenButton" ],
  "children": [ { "use": "UI/HUD/HudBadge", "name": "Badge" } ] }
