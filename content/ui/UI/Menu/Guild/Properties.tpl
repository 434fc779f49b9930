{ "use": "UI/Menu/Guild/Screen", "name": "Properties", "title": "SQUAD", "key": "squad_button",
  "components": [ "GuildPropertiesUIScript" ],
  "content": [
    { "use": "UI/Menu/Guild/Card", "name": "guildCard", "anchor": "topLeft", "pivot": [0, 1], "at": [0, -4], "size": [560, 576],
      "children": [ { "use": "UI/Kit/RichLabel", "name": "descriptionText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 0], "size": [-16, 176], "fontSize": 30, "align": "UpperLeft" } ] },
    { "use": "UI/Kit/Button", "name": "guildJoinButton", "anchor": "bottomLeft", "pivot": [0, 0], "at": [0, 16], "size": [400, 120], "label": "JOIN", "key": "joinGuild_button", "onClick": "GuildPropertiesUIScript.OnJoinButtonTapped" },
    { "use": "UI/Kit/RoundButton", "name": "ReportButton", "anchor": "bottomLeft", "at": [488, 76], "size": [104, 104], "icon": "UI/Sprites/Misc/icon_report", "iconSize": [72, 72], "onClick": "GuildPropertiesUIScript.OnReportButtonTapped" },
    { "use": "UI/Kit/LongList", "name": "List", "anchor": "stretch", "margins": [580, 8, 0, 0], "spacing": 8,
      "content": [ { "use": "UI/Menu/Guild/MemberRow", "name": "member", "active": false } ] } ] }
