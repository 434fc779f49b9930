{ "name": "Chat", "rect": { "anchor": "stretch" },
  "components": [ { "type": "GuildChatUIScript", "messages": "Conversation/List/guildChatScrollRect/Viewport/Content", "messageRow": "Conversation/List/guildChatScrollRect/Viewport/Content/messageRow" } ],
  "children": [
    { "name": "Wall", "rect": { "anchor": "stretch" },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Room", "anchor": "stretch", "sprite": "UI/Sprites/Scenes/noticeboard", "components": [ { "type": "Image", "overflows": true } ] } ] },
    { "use": "UI/Menu/Guild/ChatSelector", "name": "Squad", "at": [16, -16], "icon": "UI/Sprites/Things/squad", "label": "SQUAD", "key": "guildChat_squad_button", "frame": "GuildChatFrameSquadActivated", "badge": "guildChatSquadNotificationIcon", "onClick": "GuildChatUIScript.OnChatSelectorGuildButtonTapped" },
    { "use": "UI/Menu/Guild/ChatSelector", "name": "Partner", "at": [16, -268], "icon": "UI/Sprites/Things/handshake", "label": "PARTNER", "key": "guildChat_partner_button", "frame": "GuildChatFramePartnerActivated", "badge": "guildChatPartnerNotificationIcon", "onClick": "GuildChatUIScript.OnChatSelectorPartnerButtonTapped" },
    { "name": "Conversation", "rect": { "anchor": "stretch", "margins": [216, 0, 0, 0] },
      "children": [
        { "name": "List", "rect": { "anchor": "stretch", "margins": [12, 124, 20, 4] },
          "children": [
            { "use": "UI/Kit/LongList", "name": "guildChatScrollRect", "anchor": "stretch", "spacing": 0,
              "content": [
                { "name": "messageRow", "active": false, "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 100] }, "components": [ "GuildChatRow" ],
                  "children": [
                    { "name": "separator", "active": false, "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 48] },
                      "children": [
                        { "name": "Line", "rect": { "anchor": "stretchMiddle", "margins": [24, 0, 24, 0], "size": [-48, 4] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "color": "#D8C7AB", "raycastTarget": false } ] },
                        { "name": "Plate", "rect": { "size": [520, 44] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "color": "#D8C7AB", "raycastTarget": false } ],
                          "children": [ { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [24, 2, 24, 2], "fontSize": 30, "text": "Your partnership begins", "key": "guildChat_together" } ] } ] } ] } ] },
            { "use": "UI/Kit/Label", "name": "noMessages", "active": false, "anchor": "stretchMiddle", "at": [0, -40], "size": [-160, 120], "fontSize": 42, "font": "Quicksand Heavy", "text": "Nobody has said anything yet. Say hello!" },
            { "name": "partnerIntroPlace", "active": false, "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "size": [0, 120] } } ] },
        { "name": "inputBox", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [-108, 16], "size": [184, 96] },
          "children": [
            { "use": "UI/Kit/InputField", "name": "chatMessageInputField", "anchor": "stretch", "margins": [0, 2, 112, 2], "hint": "Write a message", "hintKey": "guildChat_hint",
              "components": [ { "type": "InputField", "characterLimit": 500, "onChange": "GuildChatUIScript.OnChatMessageEdit", "onSubmit": "GuildChatUIScript.OnSendButtonTapped()" } ] },
            { "use": "UI/Kit/RoundButton", "name": "sendButton", "anchor": "right", "at": [-48, 0], "size": [96, 96], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_next", "iconSize": [52, 52], "onClick": "GuildChatUIScript.OnSendButtonTapped" } ] },
        { "name": "findPartnerPlace", "active": false, "rect": { "anchor": "stretch" } } ] } ] }
