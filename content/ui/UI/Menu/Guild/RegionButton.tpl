{ "use": "UI/Kit/ButtonPlain", "name": "regionButton", "size": [280, 100], "label": "REGION", "key": "guildRegion_header", "onClick": "GuildRegionButton.OnRegionButtonTapped",
  "components": [ { "type": "GuildRegionButton", "regionButtonText": "Base/Label" } ],
  "change": { "Base": { "children": [ { "use": "UI/Kit/Image", "name": "regionButtonImage", "active": false, "anchor": "stretch", "margins": [16, 14, 16, 8] } ] } } }
