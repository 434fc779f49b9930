{ "use": "UI/Kit/Dialog", "name": "QuitDialog", "icon": "UI/Sprites/HUD/home",
  "change": { "Panel/Buttons/ButtonTwoParent": { "active": false } } }
