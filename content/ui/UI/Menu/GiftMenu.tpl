{ "use": "UI/Kit/HudMenu", "name": "GiftMenu", "title": "PRESENTS", "key": "presents_header", "size": [1200, 800],
  "components": [ "GiftMenu" ],
  "content": [
    { "use": "UI/Kit/ScrollList", "name": "List", "anchor": "stretch",
      "content": [
        { "use": "UI/Kit/Row", "name": "gift", "components": [ "GiftRow" ],
          "content": [
            { "use": "UI/Kit/Label", "name": "amount", "anchor": "stretch", "margins": [32, 8, 320, 8], "align": "MiddleLeft" },
            { "use": "UI/Kit/ButtonGold", "name": "collect", "anchor": "right", "at": [-160, 0], "size": [280, 96], "label": "COLLECT", "key": "collect" } ] } ] } ] }
