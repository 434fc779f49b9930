{ "use": "UI/Menu/Guild/Screen", "name": "Create", "title": "FOUND A SQUAD", "key": "guildMenu_create_button",
  "components": [ "GuildCreateUIScript" ],
  "content": [
    { "name": "guildFinalizeParent", "active": false, "rect": { "anchor": "stretch" },
      "children": [
        { "use": "UI/Menu/Guild/Card", "name": "guildCard", "anchor": "top", "pivot": [0.5, 1], "at": [0, -8], "size": [840, 560],
          "change": { "People": { "active": false } },
          "children": [ { "use": "UI/Kit/RichLabel", "name": "descriptionText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 16], "size": [-56, 120], "fontSize": 30, "align": "UpperLeft" } ] },
        { "use": "UI/Kit/ButtonGold", "name": "guildFinalizeConfirmButton", "anchor": "bottom", "at": [0, 84], "size": [640, 120], "label": "FOUND A SQUAD", "key": "guildMenu_create_button", "onClick": "GuildCreateUIScript.OnGuildFinalizeConfirmButtonTapped",
          "change": {
            "Base/Label": { "margins": [32, 18, 216, 10] },
            "Base": { "children": [
              { "use": "UI/Kit/Image", "name": "Heart", "anchor": "right", "at": [-180, 4], "size": [60, 60], "sprite": "UI/Sprites/Store Icons/icon_heart" },
              { "use": "UI/Kit/Label", "name": "guildFinalizeCostText", "anchor": "right", "at": [-84, 4], "size": [112, 64], "fontSize": 44, "style": "DarkBrownText", "align": "MiddleLeft" } ] } } } ] } ] }
