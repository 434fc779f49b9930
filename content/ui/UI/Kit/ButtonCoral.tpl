{ "use": "UI/Kit/Button", "name": "ButtonCoral", "look": "UI/Sprites/UI/button_coral" }
