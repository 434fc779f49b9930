{ "name": "FindPartner", "rect": { "anchor": "stretch", "margins": [8, 84, 28, 84] },
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false }, "GuildChatMessageTabScript_FindPartner" ],
  "children": [
    { "use": "UI/Kit/Image", "name": "eventIconImage", "anchor": "left", "pivot": [0, 0.5], "at": [36, 4], "size": [470, 440] },
    { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretchTop", "pivot": [0.5, 1], "margins": [552, 0, 40, 0], "at": [256, -28], "size": [-592, 112], "fontSize": 44, "text": "One house, two pairs of hands", "key": "guildEventFind_header" },
    { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [256, -146], "size": [-592, 166], "fontSize": 32, "text": "Buy and renovate this season's house with a partner. Your squad pays for it, and keeps the profit.", "key": "guildEventFind_body" },
    { "use": "UI/Kit/ButtonGold", "name": "findPartnerButton", "anchor": "bottomRight", "at": [-296, 90], "size": [480, 112], "fontSize": 36, "label": "LOOK FOR PARTNER", "key": "guildEventGroupSearch_button", "onClick": "GuildChatMessageTabScript_FindPartner.OnFindPartnerButtonTapped" },
    { "use": "UI/Kit/Spinner", "name": "LoadingIcon", "active": false, "anchor": "bottomRight", "at": [-296, 190], "size": [80, 80] } ] }
