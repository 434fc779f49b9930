{ "use": "UI/Kit/CloseButton", "name": "BackButton", "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_back" }
