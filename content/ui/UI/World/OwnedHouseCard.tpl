{ "use": "UI/Kit/Card", "name": "OwnedHouseCard", "size": [620, 330], "look": "UI/Sprites/UI/panel_cream",
  "components": [ "AnimationSoundCoordinator", { "type": "Animator", "controller": "UI/World/Card" } ],
  "content": [
    { "use": "UI/Kit/Label", "name": "Title", "anchor": "top", "at": [0, -92], "size": [500, 70], "key": "yourHouse_header", "text": "Your House", "fontSize": 54 },
    { "use": "UI/Kit/Button", "name": "Visit", "anchor": "bottom", "at": [0, 104], "size": [360, 108], "key": "enterHouse_button", "label": "GO THERE", "onClick": "NeighborhoodManagerScript.DoGoto" },
    { "use": "UI/Kit/CloseButton", "name": "Close", "anchor": "topRight", "at": [-24, -24], "onClick": "NeighborhoodManagerScript.Cancel" } ] }
