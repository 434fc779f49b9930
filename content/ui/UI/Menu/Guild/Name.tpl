{ "use": "UI/Menu/Guild/Screen", "name": "Name", "title": "NAME OF YOUR SQUAD", "key": "guildName_header",
  "components": [ "GuildNameUIScript" ],
  "content": [
    { "use": "UI/Kit/Image", "name": "Banner", "anchor": "top", "at": [0, -128], "size": [224, 224], "sprite": "UI/Sprites/Things/banner" },
    { "use": "UI/Kit/InputField", "name": "guildNameInputField", "anchor": "top", "at": [0, -320], "size": [800, 104], "hint": "Name", "hintKey": "guildName_hint",
      "onChange": "GuildNameUIScript.OnInputFieldEdit", "onEndEdit": "GuildNameUIScript.OnInputFieldEndEdit",
      "components": [ { "type": "InputField", "characterLimit": 20 } ] },
    { "use": "UI/Kit/Label", "name": "guildNameWarningText", "anchor": "top", "at": [0, -424], "size": [1000, 88], "fontSize": 34 },
    { "use": "UI/Kit/Button", "name": "guildNameConfirmButton", "anchor": "bottom", "at": [0, 84], "size": [440, 120], "label": "CONFIRM", "key": "confirm", "onClick": "GuildNameUIScript.OnConfirmButtonTapped" } ] }
