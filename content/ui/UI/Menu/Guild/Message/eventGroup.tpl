{ "name": "eventGroup", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 156] },
  "components": [ { "type": "GuildChatMessageTabScript_EventGroup", "actionButton": "Card", "actionBackground": "Card", "eventGroupAvailableSprite": "UI/Sprites/UI/button_teal", "eventGroupPairedSprite": "UI/Sprites/UI/button_blue", "eventGroupHouseSoldSprite": "UI/Sprites/UI/button_brown" } ],
  "children": [
    { "name": "Card", "rect": { "anchor": "stretch", "margins": [64, 0, 64, 0] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/button_teal" }, { "type": "Button", "looks": { "pressed": "#DDDDDD", "disabled": "#FFFFFF" }, "onClick": "GuildChatMessageTabScript_EventGroup.OnMessageButtonTapped" } ],
      "children": [
        { "use": "UI/Kit/Avatar", "name": "actionPlayerAvatar", "anchor": "left", "at": [80, 4], "size": [104, 104] },
        { "use": "UI/Kit/Avatar", "name": "actionPartnerAvatar", "anchor": "left", "at": [188, 4], "size": [104, 104] },
        { "use": "UI/Kit/RichLabel", "name": "actionCenterDescriptionText", "anchor": "stretch", "margins": [264, 72, 300, 20], "fontSize": 36, "components": [ { "type": "Text", "color": "#FFFFFF" } ] },
        { "use": "UI/Kit/Label", "name": "actionCenterDetailText", "anchor": "stretch", "margins": [264, 24, 300, 84], "fontSize": 32, "style": "WhiteText", "align": "MiddleLeft" },
        { "name": "actionCollectImage", "rect": { "anchor": "right", "at": [-152, 4], "size": [248, 80] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Label", "name": "actionCollectText", "anchor": "stretch", "margins": [20, 4, 20, 4], "fontSize": 34 } ] },
        { "name": "actionProfitParent", "active": false, "rect": { "anchor": "right", "at": [-204, 4], "size": [216, 72] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Bag", "anchor": "left", "at": [32, 0], "size": [64, 64], "sprite": "UI/Sprites/Misc/icon_capital" },
            { "use": "UI/Kit/Label", "name": "actionProfitText", "anchor": "stretch", "margins": [72, 4, 0, 4], "fontSize": 42, "align": "MiddleLeft", "style": "WhiteText" } ] },
        { "use": "UI/Kit/Image", "name": "actionFlagImage", "active": false, "anchor": "right", "at": [-56, 4], "size": [76, 76], "sprite": "UI/Sprites/HUD/sell" } ] } ] }
