{ "use": "UI/Kit/Popup", "name": "Menu", "components": [ "MenuUIScript" ],
  "change": { "Panel/CloseButton": { "active": false } } }
