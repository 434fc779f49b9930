{ "use": "UI/Kit/Dialog", "name": "QuitDialog", "icon": "UI/Sprites/HUD/home",
  "change": { "Panel/Buttons/ButtonTwoParent/ButtonTwo": { "onClick": "UIDialog.ShowHide(false)" } } }
