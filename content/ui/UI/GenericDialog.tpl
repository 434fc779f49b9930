{ "use": "UI/Kit/Dialog", "name": "GenericDialog", "icon": "UI/Sprites/HUD/info" }
