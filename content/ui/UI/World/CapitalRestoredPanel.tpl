{ "use": "UI/Kit/Panel", "name": "CapitalRestoredPanel", "size": [860, 640],
  "components": [ "MenuUIScript" ],
  "change": { "Panel": { "children": [
    { "use": "UI/Kit/Header", "name": "Roof", "title": "Casmora" },
    { "use": "UI/Kit/Image", "name": "Coin", "anchor": "top", "at": [0, -220], "size": [180, 180], "sprite": "UI/Sprites/Misc/icon_capital" },
    { "use": "UI/Kit/Label", "name": "Text", "anchor": "center", "at": [0, -62], "size": [700, 150], "key": "capitalRestored_body", "text": "A new start! We have filled up your capital so that you can buy your next house.", "fontSize": 36 },
    { "use": "UI/Kit/Button", "name": "Continue", "anchor": "bottom", "at": [0, 92], "size": [340, 104], "key": "continue_button", "label": "CONTINUE", "onClick": "MenuUIScript.ShowHide(false)" } ] } } }
