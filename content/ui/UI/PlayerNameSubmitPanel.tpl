{ "use": "UI/Kit/Popup", "name": "PlayerNameSubmitPanel", "title": "WELCOME!", "key": "yourName_header", "panelSize": [960, 620],
  "components": [ "PlayerNameUIScript" ],
  "change": { "Panel/CloseButton": { "active": false },
    "Panel": { "children": [
      { "use": "UI/Kit/Label", "name": "Question", "anchor": "top", "at": [0, -180], "size": [800, 70], "fontSize": 46, "text": "What shall we call you?", "key": "yourName_question" },
      { "use": "UI/Kit/InputField", "name": "InputField", "anchor": "top", "at": [0, -290], "size": [640, 96], "hint": "Your name", "hintKey": "yourName_hint", "components": [ { "type": "InputField", "characterLimit": 20, "onChange": "PlayerNameUIScript.OnInputFieldEdit", "onSubmit": "PlayerNameUIScript.OnSubmitTapped()" } ] },
      { "use": "UI/Kit/Label", "name": "WarningText", "anchor": "top", "at": [0, -380], "size": [800, 56], "fontSize": 30 },
      { "use": "UI/Kit/ButtonGold", "name": "PrimaryButton", "anchor": "bottom", "at": [0, 104], "size": [360, 108], "label": "CONFIRM", "key": "confirm", "onClick": "PlayerNameUIScript.OnSubmitTapped" } ] } } }
