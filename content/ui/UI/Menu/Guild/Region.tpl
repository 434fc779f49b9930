{ "use": "UI/Menu/Guild/Pictures", "name": "Region", "title": "REGION", "key": "guildRegion_header",
  "components": [ "GuildRegionUIScript" ] }
