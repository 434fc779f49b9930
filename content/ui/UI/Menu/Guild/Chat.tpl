{ "name": "Chat", "rect": { "anchor": "stretch" },
  "components": [ { "type": "GuildChatUIScript", "messages": "Conversation/List/guildChatScrollRect/Viewport/Content", "messageRow": "Conversation/List/guildChatScrollRect/Viewport/Content/messageRow" } ],
  "children": [
    { "name": "Wall", "rect": { "anchor": "stretch" },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Room", "anchor": "stretch", "sprite": "UI/Sprites/Scenes/clubevening", "components": [ { "type": "Image", "overflows": true } ] },
        { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "keepsAspect": false } ] },
    { "use": "UI/Menu/Guild/ChatSelector", "name": "Squad", "at": [20, -20], "icon": "UI/Sprites/Things/squad", "label": "SQUAD", "key": "guildChat_squad_button", "frame": "GuildChatFrameSquadActivated", "badge": "guildChatSquadNotificationIcon", "onClick": "GuildChatUIScript.OnChatSelectorGuildButtonTapped" },
    { "use": "UI/Menu/Guild/ChatSelector", "name": "Partner", "at": [20, -218], "icon": "UI/Sprites/Things/puzzle", "label": "PARTNER", "key": "guildChat_partner_button", "frame": "GuildChatFramePartnerActivated", "badge": "guildChatPartnerNotificationIcon", "onClick": "GuildChatUIScript.OnChatSelectorPartnerButtonTapped" },
    { "name": "Conversation", "rect": { "anchor": "stretch", "margins": [216, 0, 0, 0] },
      "children": [
        { "name": "List", "rect": { "anchor": "stretch", "margins": [12, 128, 20, 4] },
          "children": [
            { "use": "UI/Kit/LongList", "name": "guildChatScrollRect", "anchor": "stretch", "spacing": 0, "components": [ "Mask" ],
              "content": [
                { "name": "messageRow", "active": false, "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 100] }, "components": [ "GuildChatRow", "CanvasGroup" ],
                  "children": [
                    { "name": "separator", "active": false, "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 48] },
                      "children": [
                        { "name": "Line", "rect": { "anchor": "stretchMiddle", "margins": [24, 0, 24, 0], "size": [-48, 4] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "color": "#D8C7AB", "raycastTarget": false } ] },
                        { "name": "Plate", "rect": { "size": [520, 44] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "color": "#D8C7AB", "raycastTarget": false } ],
                          "children": [ { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [24, 2, 24, 2], "fontSize": 30, "text": "Your partnership begins", "key": "guildChat_together" } ] } ] } ] } ] },
            { "name": "Note", "active": false, "rect": { "at": [0, -30], "size": [840, 148] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
              "children": [ { "use": "UI/Kit/Label", "name": "noMessages", "anchor": "stretch", "margins": [40, 12, 40, 22], "fontSize": 40, "font": "Quicksand Heavy", "text": "Nobody has said anything yet. Say hello!" } ] },
            { "name": "partnerIntroPlace", "active": false, "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 120] } } ] },
        { "name": "inputBox", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "margins": [8, 0, 24, 0], "at": [-8, 18], "size": [-32, 96] },
          "children": [
            { "use": "UI/Kit/InputField", "name": "chatMessageInputField", "anchor": "stretch", "hint": "Write a message", "hintKey": "guildChat_hint",
              "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/strip" }, { "type": "InputField", "characterLimit": 500, "onChange": "GuildChatUIScript.OnChatMessageEdit", "onSubmit": "GuildChatUIScript.OnSendButtonTapped()" } ],
              "change": { "Text": { "margins": [40, 8, 128, 16] }, "Placeholder": { "margins": [40, 8, 128, 16] } } },
            { "use": "UI/Kit/RoundButton", "name": "sendButton", "anchor": "right", "at": [-50, 2], "size": [104, 104], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_next", "iconSize": [56, 56], "onClick": "GuildChatUIScript.OnSendButtonTapped" } ] },
        { "name": "findPartnerPlace", "active": false, "rect": { "anchor": "stretch" } } ] } ] }
