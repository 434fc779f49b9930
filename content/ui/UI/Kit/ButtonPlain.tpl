{ "use": "UI/Kit/Button", "name": "ButtonPlain", "look": "UI/Sprites/UI/button_cream", "style": "StandardText" }
