{ "use": "UI/Kit/RoundButton", "name": "CloseButton", "size": [88, 88], "look": "UI/Sprites/UI/round_coral",
  "icon": "UI/Sprites/UI/sign_close", "iconSize": [46, 46], "onClick": null,
  "components": [ { "type": "Button", "onClick": [ "AudioComponent.PlaySound_Close", "CMAnimUIObjectScript.PlayTappedAnimation" ] } ] }
