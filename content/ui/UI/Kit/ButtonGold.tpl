{ "use": "UI/Kit/Button", "name": "ButtonGold", "look": "UI/Sprites/UI/button_gold", "style": "DarkBrownText" }
