{ "use": "UI/Kit/RoundButton", "name": "MenuTab", "size": [104, 104], "iconSize": [72, 72],
  "components": [ { "type": "Button", "looks": { "disabledSprite": "UI/Sprites/UI/round_teal" } } ] }
