{ "name": "reward", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 176] },
  "components": [ { "type": "GuildChatMessageTabScript_Reward", "actionButton": "Card", "actionBackground": "Card", "elbowGreaseBackgroundSprite": "UI/Sprites/UI/button_blue", "elbowGreaseLockedBackgroundSprite": "UI/Sprites/UI/button_grey" } ],
  "children": [
    { "name": "Card", "rect": { "anchor": "stretch", "margins": [64, 0, 64, 0] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_blue" }, { "type": "Button", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF" }, "onClick": "GuildChatMessageTabScript_Reward.OnMessageButtonTapped" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Plate", "anchor": "left", "at": [80, 4], "size": [120, 120], "sprite": "UI/Sprites/UI/disc", "color": "#FFF8EC",
          "children": [ { "use": "UI/Kit/Image", "name": "Drop", "anchor": "stretch", "margins": [14, 14, 14, 14], "sprite": "UI/Sprites/Store Icons/icon_tears02" } ] },
        { "use": "UI/Kit/RichLabel", "name": "actionRightDescriptionText", "anchor": "stretch", "margins": [164, 80, 32, 14], "fontSize": 30, "components": [ { "type": "Text", "color": "#FFFFFF" } ] },
        { "use": "UI/Kit/Label", "name": "actionRightDetailText", "anchor": "bottomLeft", "pivot": [0, 0], "at": [164, 24], "size": [304, 48], "fontSize": 34, "style": "WhiteText_Outline", "align": "MiddleLeft" },
        { "name": "actionCollectImage", "rect": { "anchor": "bottomRight", "pivot": [1, 0], "at": [-144, 22], "size": [336, 52] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Label", "name": "actionCollectText", "anchor": "stretch", "margins": [20, 2, 20, 2], "fontSize": 32 } ] },
        { "use": "UI/Kit/Label", "name": "timestampText", "anchor": "bottomRight", "pivot": [1, 0], "at": [-28, 28], "size": [108, 40], "fontSize": 30, "style": "WhiteText", "align": "MiddleRight" } ] } ] }
