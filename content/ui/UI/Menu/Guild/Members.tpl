{ "use": "UI/Menu/Guild/Screen", "name": "Members", "title": "MEMBERS",
  "components": [ { "type": "GuildMembersUIScript", "guildMembersTitleText": "Panel/Header/Title" } ],
  "content": [
    { "use": "UI/Kit/LongList", "name": "List", "anchor": "stretch", "margins": [0, 0, 448, 8], "spacing": 12,
      "content": [ { "use": "UI/Menu/Guild/MemberRow", "name": "member", "active": false } ] },
    { "name": "Deeds", "rect": { "anchor": "stretchRight", "pivot": [1, 0.5], "size": [416, 0], "margins": [0, 0, 0, 8] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
      "children": [
        { "name": "Buttons", "rect": { "anchor": "stretch", "margins": [24, 24, 24, 24] }, "components": [ { "type": "VerticalLayout", "spacing": 20, "alignment": "Top", "controlsWidth": true, "expandsWidth": true } ],
          "children": [
            { "use": "UI/Kit/Button", "name": "promoteButton", "size": [368, 108], "label": "PROMOTE", "key": "guildMemberPromote_button", "onClick": "GuildMembersUIScript.OnPromoteButtonTapped" },
            { "use": "UI/Kit/ButtonPlain", "name": "demoteButton", "size": [368, 108], "label": "DEMOTE", "key": "guildMemberDemote_button", "onClick": "GuildMembersUIScript.OnDemoteButtonTapped" },
            { "use": "UI/Kit/ButtonCoral", "name": "removeButton", "size": [368, 108], "label": "REMOVE", "key": "guildMemberRemove_button", "onClick": "GuildMembersUIScript.OnRemoveButtonTapped" },
            { "use": "UI/Kit/ButtonCoral", "name": "banButton", "size": [368, 108], "label": "BAN", "key": "guildMemberBan_button", "onClick": "GuildMembersUIScript.OnBanButtonTapped" },
            { "use": "UI/Kit/Button", "name": "makeOwnerButton", "active": false, "size": [368, 108], "label": "MAKE LEADER", "key": "guildMemberOwner_button", "onClick": "GuildMembersUIScript.OnMakeOwnerButtonTapped" } ] },
        { "use": "UI/Kit/Label", "name": "chooseHint", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 40], "size": [-48, 96], "fontSize": 36, "style": "GreyText", "text": "Choose a member", "key": "guildMembers_choose" } ] } ] }
