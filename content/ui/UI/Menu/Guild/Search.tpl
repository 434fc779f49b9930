{ "use": "UI/Menu/Guild/Screen", "name": "Search", "title": "FIND A SQUAD", "key": "guildSearch_header",
  "components": [ "GuildSearchUIScript" ],
  "content": [
    { "use": "UI/Kit/InputField", "name": "guildSearchInputField", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [-252, -8], "size": [-520, 92], "hint": "Name or code", "hintKey": "guildSearch_hint", "onSubmit": "GuildSearchUIScript.OnSearchButtonTapped",
      "components": [ { "type": "InputField", "characterLimit": 40 } ] },
    { "use": "UI/Kit/Button", "name": "guildSearchButton", "anchor": "topRight", "at": [-160, -52], "size": [296, 100], "label": "SEARCH", "key": "guildSearch_button", "onClick": "GuildSearchUIScript.OnSearchButtonTapped" },
    { "use": "UI/Menu/Guild/RegionButton", "name": "regionButton", "anchor": "topRight", "at": [-404, -52], "size": [184, 100] },
    { "use": "UI/Kit/ScrollList", "name": "List", "anchor": "stretch", "margins": [0, 0, 0, 116],
      "content": [
        { "use": "UI/Kit/Row", "name": "guild", "active": false, "size": [1300, 184], "components": [ { "type": "GuildCard", "asksShortly": true }, { "type": "Button", "targetGraphic": "Base", "looks": { "pressed": "#E6E6E6" } } ],
          "content": [
            { "use": "UI/Kit/Image", "name": "insigniaImage", "anchor": "left", "at": [96, 0], "size": [144, 144] },
            { "use": "UI/Kit/RichLabel", "name": "nameText", "anchor": "stretchTop", "pivot": [0.5, 1], "margins": [192, 0, 440, 0], "at": [-124, -16], "size": [-632, 56], "fontSize": 40 },
            { "use": "UI/Kit/RichLabel", "name": "descriptionText", "anchor": "stretch", "margins": [192, 16, 440, 76], "fontSize": 30, "align": "UpperLeft" },
            { "use": "UI/Kit/Image", "name": "regionImage", "anchor": "topRight", "at": [-384, -44], "size": [72, 48] },
            { "use": "UI/Kit/Label", "name": "membersText", "anchor": "topRight", "at": [-284, -44], "size": [112, 48], "fontSize": 34 },
            { "use": "UI/Kit/Label", "name": "statusText", "align": "MiddleRight", "anchor": "topRight", "at": [-124, -44], "size": [200, 48], "fontSize": 32 },
            { "use": "UI/Kit/Label", "name": "requiredCityText", "align": "MiddleRight", "anchor": "topRight", "at": [-224, -96], "size": [400, 40], "fontSize": 30, "style": "GreyText" },
            { "use": "UI/Kit/Label", "name": "requiredStandingText", "align": "MiddleRight", "anchor": "topRight", "at": [-224, -140], "size": [400, 40], "fontSize": 30, "style": "GreyText" } ] } ] },
    { "use": "UI/Kit/Label", "name": "guildSearchNoResultsText", "active": false, "at": [0, -40], "size": [900, 160], "fontSize": 40, "style": "GreyText" } ] }
