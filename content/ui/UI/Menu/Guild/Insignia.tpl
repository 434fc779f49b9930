{ "use": "UI/Menu/Guild/Pictures", "name": "Insignia", "title": "INSIGNIA", "key": "guildInsignia_header",
  "components": [ "GuildInsigniaUIScript" ],
  "change": { "Panel/Content/Chosen": { "children": [
    { "use": "UI/Kit/RichLabel", "name": "guildInsigniaNameText", "anchor": "top", "at": [0, -460], "size": [376, 72], "fontSize": 44, "align": "MiddleCenter" } ] } } }
