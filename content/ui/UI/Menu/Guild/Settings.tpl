{ "use": "UI/Menu/Guild/Screen", "name": "Settings", "title": "YOUR SQUAD", "key": "guildSettings_header",
  "components": [ "GuildSettingsUIScript" ],
  "content": [
    { "use": "UI/Menu/Guild/Card", "name": "guildCard", "anchor": "topLeft", "pivot": [0, 1], "at": [0, -4], "size": [640, 388] },
    { "use": "UI/Menu/Guild/Description", "name": "descriptionInputField", "anchor": "topLeft", "pivot": [0, 1], "at": [0, -408], "size": [640, 192],
      "onChange": "GuildSettingsUIScript.OnGuildDescriptionEdit", "onSubmit": "GuildSettingsUIScript.OnGuildDescriptionSubmit", "onEndEdit": "GuildSettingsUIScript.OnGuildDescriptionEndEdit" },
    { "use": "UI/Kit/ButtonPlain", "name": "Code", "anchor": "bottomLeft", "pivot": [0, 0], "at": [0, 12], "size": [640, 108], "label": "Code for friends", "key": "guildSettings_code", "onClick": "GuildSettingsUIScript.OnGuildCodeTapped",
      "change": {
        "Base/Label": { "margins": [32, 18, 296, 10], "fontSize": 34, "align": "MiddleLeft" },
        "Base": { "children": [ { "use": "UI/Kit/Label", "name": "guildCodeText", "anchor": "right", "pivot": [1, 0.5], "at": [-32, 4], "size": [256, 64], "fontSize": 44, "align": "MiddleRight" } ] } } },
    { "name": "Actions", "rect": { "anchor": "stretchRight", "pivot": [1, 0.5], "size": [660, 0], "margins": [0, 140, 0, 4] },
      "components": [ { "type": "VerticalLayout", "spacing": 20, "alignment": "Top" } ],
      "children": [
        { "name": "leaderSettingsParent", "rect": { "size": [660, 240] }, "components": [ { "type": "GridLayout", "cellSize": [320, 110], "spacing": [20, 20], "columns": 2 } ],
          "children": [
            { "use": "UI/Kit/ButtonPlain", "name": "ChangeName", "label": "NAME", "key": "guildSettings_name", "onClick": "GuildSettingsUIScript.OnChangeNameButtonTapped" },
            { "use": "UI/Kit/ButtonPlain", "name": "ChangeInsignia", "label": "INSIGNIA", "key": "guildInsignia_header", "onClick": "GuildSettingsUIScript.OnChangeInsigniaButtonTapped" },
            { "use": "UI/Kit/ButtonPlain", "name": "Recruitment", "label": "RULES", "key": "guildSettings_rules", "onClick": "GuildSettingsUIScript.OnRecruitmentSettingsButtonTapped" },
            { "use": "UI/Kit/ButtonPlain", "name": "ManageMembers", "label": "MEMBERS", "key": "guildSettings_members", "onClick": "GuildSettingsUIScript.OnManageMembersButtonTapped" } ] },
        { "name": "ownerSettingsParent", "rect": { "size": [660, 110] }, "components": [ { "type": "GridLayout", "cellSize": [320, 110], "spacing": [20, 20], "columns": 2 } ],
          "children": [
            { "use": "UI/Kit/ButtonPlain", "name": "ChangeOwner", "label": "HAND OVER", "key": "guildSettings_owner", "onClick": "GuildSettingsUIScript.OnChangeOwnerButtonTapped" },
            { "use": "UI/Kit/ButtonPlain", "name": "Disband", "label": "DISBAND", "key": "guildSettings_disband", "onClick": "GuildSettingsUIScript.OnDisbandGuildButtonTapped" } ] } ] },
    { "use": "UI/Kit/Image", "name": "memberPicture", "anchor": "right", "at": [-330, 72], "size": [440, 440], "sprite": "UI/Sprites/HUD/squads" },
    { "use": "UI/Kit/ButtonCoral", "name": "Leave", "anchor": "bottomRight", "pivot": [1, 0], "at": [0, 12], "size": [660, 108], "label": "LEAVE SQUAD", "key": "guildSettings_leave", "onClick": "GuildSettingsUIScript.OnLeaveGuildButtonTapped" } ] }
