{ "name": "reward", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 156] },
  "components": [ { "type": "GuildChatMessageTabScript_Reward", "actionButton": "Card", "actionBackground": "Card", "elbowGreaseBackgroundSprite": "UI/Sprites/UI/button_blue", "elbowGreaseLockedBackgroundSprite": "UI/Sprites/UI/button_grey" } ],
  "children": [
    { "name": "Card", "rect": { "anchor": "stretch", "margins": [64, 0, 64, 0] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_blue" }, { "type": "Button", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF" }, "onClick": "GuildChatMessageTabScript_Reward.OnMessageButtonTapped" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Drop", "anchor": "left", "at": [76, 4], "size": [108, 108], "sprite": "UI/Sprites/Store Icons/icon_tears02" },
        { "use": "UI/Kit/RichLabel", "name": "actionRightDescriptionText", "anchor": "stretch", "margins": [148, 62, 36, 14], "fontSize": 30, "components": [ { "type": "Text", "color": "#FFFFFF" } ] },
        { "use": "UI/Kit/Label", "name": "actionRightDetailText", "anchor": "bottomLeft", "pivot": [0, 0], "at": [148, 20], "size": [320, 44], "fontSize": 34, "style": "WhiteText_Outline", "align": "MiddleLeft" },
        { "name": "actionCollectImage", "rect": { "anchor": "bottomRight", "pivot": [1, 0], "at": [-144, 20], "size": [336, 48] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Label", "name": "actionCollectText", "anchor": "stretch", "margins": [20, 2, 20, 2], "fontSize": 30 } ] },
        { "use": "UI/Kit/Label", "name": "timestampText", "anchor": "bottomRight", "pivot": [1, 0], "at": [-28, 24], "size": [108, 40], "fontSize": 24, "style": "WhiteText", "align": "MiddleRight" } ] } ] }
