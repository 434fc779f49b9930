{ "name": "PartnerIntro", "rect": { "anchor": "stretch" },
  "components": [ "GuildChatMessageTabScript_PartnerIntro" ],
  "children": [
    { "name": "Plate", "rect": { "anchor": "stretch", "margins": [0, 8, 0, 0] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Avatar", "name": "actionPlayerAvatar", "anchor": "left", "at": [72, 2], "size": [92, 92] },
        { "use": "UI/Kit/RichLabel", "name": "partnerName", "anchor": "stretch", "margins": [140, 8, 140, 8], "fontSize": 38, "align": "MiddleCenter" },
        { "use": "UI/Kit/Avatar", "name": "actionPartnerAvatar", "anchor": "right", "at": [-72, 2], "size": [92, 92] } ] } ] }
