{ "use": "UI/Menu/Guild/Pictures", "name": "Region", "title": "REGION", "key": "guildRegion_header",
  "components": [ "GuildRegionUIScript" ],
  "change": {
    "Panel/Content/Chosen/chosenImage": { "size": [336, 336] },
    "Panel/Content/Grid/Viewport/Content/picture/Avatar": { "margins": [14, 14, 14, 14] } } }
