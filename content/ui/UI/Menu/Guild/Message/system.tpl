{ "name": "system", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 56] },
  "components": [ "GuildChatMessageTabScript_System" ],
  "children": [
    { "name": "Plate", "rect": { "anchor": "stretch", "margins": [64, 0, 64, 0] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "color": "#FFF8EC", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/RichLabel", "name": "messageText", "anchor": "stretch", "margins": [160, 4, 160, 4], "fontSize": 32, "align": "MiddleCenter" },
        { "use": "UI/Kit/Label", "name": "timestampText", "anchor": "right", "pivot": [1, 0.5], "at": [-28, 0], "size": [128, 40], "fontSize": 30, "style": "GreyText", "align": "MiddleRight" } ] } ] }
