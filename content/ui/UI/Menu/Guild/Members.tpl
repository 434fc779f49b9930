{ "use": "UI/Menu/Guild/Screen", "name": "Members", "title": "MEMBERS",
  "components": [ { "type": "GuildMembersUIScript", "guildMembersTitleText": "Panel/Header/Title" } ],
  "content": [
    { "name": "Deeds", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "size": [536, 0] },
      "children": [
        { "name": "Window", "rect": { "anchor": "stretch", "margins": [0, 236, 0, 0] },
          "children": [
            { "use": "UI/AtWindow", "name": "chosen" },
            { "name": "chooseHint", "rect": { "anchor": "top", "at": [0, -196], "size": [440, 96] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false } ],
              "children": [ { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [24, 8, 24, 4], "fontSize": 40, "text": "Choose a member", "key": "guildMembers_choose" } ] },
            { "use": "UI/Kit/Label", "name": "chosenName", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 16], "size": [-48, 76], "fontSize": 52, "font": "Quicksand Heavy", "components": [ { "type": "Text", "wraps": false } ] } ] },
        { "use": "UI/Kit/Button", "name": "promoteButton", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 112], "size": [0, 108], "label": "PROMOTE", "key": "guildMemberPromote_button", "onClick": "GuildMembersUIScript.OnPromoteButtonTapped" },
        { "use": "UI/Kit/ButtonPlain", "name": "demoteButton", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 112], "size": [0, 108], "label": "DEMOTE", "key": "guildMemberDemote_button", "onClick": "GuildMembersUIScript.OnDemoteButtonTapped" },
        { "use": "UI/Kit/Button", "name": "makeOwnerButton", "active": false, "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 112], "size": [0, 108], "label": "MAKE LEADER", "key": "guildMemberOwner_button", "onClick": "GuildMembersUIScript.OnMakeOwnerButtonTapped" },
        { "use": "UI/Kit/ButtonCoral", "name": "removeButton", "anchor": "bottomLeft", "pivot": [0, 0], "at": [0, 8], "size": [260, 88], "fontSize": 36, "label": "REMOVE", "key": "guildMemberRemove_button", "onClick": "GuildMembersUIScript.OnRemoveButtonTapped" },
        { "use": "UI/Kit/ButtonCoral", "name": "banButton", "anchor": "bottomRight", "pivot": [1, 0], "at": [0, 8], "size": [260, 88], "fontSize": 36, "label": "BAN", "key": "guildMemberBan_button", "onClick": "GuildMembersUIScript.OnBanButtonTapped" } ] },
    { "use": "UI/Kit/LongList", "name": "List", "anchor": "stretch", "margins": [568, 0, 0, 0], "spacing": 16,
      "content": [ { "use": "UI/Menu/Guild/MemberRow", "name": "member", "active": false } ] } ] }
