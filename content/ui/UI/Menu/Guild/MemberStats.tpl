{ "use": "UI/Menu/Guild/Screen", "name": "MemberStats", "title": "PROFILE", "key": "guildMemberStats_header",
  "components": [ "GuildMemberStatsUIScript" ],
  "content": [
    { "name": "Member", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "size": [560, 0] },
      "children": [
        { "name": "Window", "rect": { "anchor": "stretch", "margins": [0, 144, 0, 0] }, "children": [ { "use": "UI/AtWindow", "name": "avatarImage" } ] },
        { "use": "UI/Kit/RichLabel", "name": "usernameText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 164], "size": [-64, 84], "fontSize": 60, "align": "MiddleCenter" },
        { "use": "UI/Kit/Label", "name": "roleText", "anchor": "bottom", "at": [0, 104], "size": [544, 52], "fontSize": 40 },
        { "use": "UI/Kit/Label", "name": "statusText", "anchor": "bottom", "at": [0, 44], "size": [544, 60], "fontSize": 30 } ] },
    { "name": "playerStatsParent", "rect": { "anchor": "stretch", "margins": [616, 16, 0, 0] }, "components": [ { "type": "VerticalLayout", "spacing": 24, "alignment": "Top", "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/Menu/Guild/Figure", "name": "City", "icon": "UI/Sprites/HUD/home", "caption": "Highest city", "key": "guildMemberStats_city", "valueName": "cityText" },
        { "use": "UI/Menu/Guild/Figure", "name": "Standing", "icon": "UI/Sprites/Ranks/rank_00", "iconName": "standingImage", "caption": "Standing", "key": "guildMemberStats_standing", "valueName": "standingText" },
        { "use": "UI/Menu/Guild/Figure", "name": "cloutRow", "icon": "UI/Sprites/Voting/icon_clout", "caption": "Clout", "key": "guildMemberStats_clout", "valueName": "cloutText" },
        { "use": "UI/Menu/Guild/Figure", "name": "capitalRow", "icon": "UI/Sprites/Misc/icon_capital", "caption": "Given to the squad", "key": "guildMemberStats_capital", "valueName": "capitalText" } ] },
    { "use": "UI/Kit/Spinner", "name": "loadingIcon", "active": false, "at": [260, 0], "size": [120, 120] } ] }
