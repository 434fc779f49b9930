{ "use": "UI/Menu/Guild/Screen", "name": "MemberStats", "title": "PROFILE", "key": "guildMemberStats_header",
  "components": [ "GuildMemberStatsUIScript" ],
  "content": [
    { "name": "Member", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "size": [496, 0], "margins": [0, 0, 0, 16] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Avatar", "name": "avatarImage", "anchor": "top", "at": [0, -208], "size": [304, 304] },
        { "use": "UI/Kit/RichLabel", "name": "usernameText", "anchor": "top", "at": [0, -416], "size": [448, 72], "fontSize": 52, "align": "MiddleCenter" },
        { "use": "UI/Kit/Label", "name": "roleText", "anchor": "top", "at": [0, -484], "size": [448, 52], "fontSize": 36, "style": "BrownText" },
        { "use": "UI/Kit/Label", "name": "statusText", "anchor": "top", "at": [0, -556], "size": [448, 88], "fontSize": 34 } ] },
    { "name": "playerStatsParent", "rect": { "anchor": "stretch", "margins": [520, 0, 0, 16] }, "components": [ { "type": "VerticalLayout", "spacing": 24, "alignment": "Top", "controlsWidth": true, "expandsWidth": true } ],
      "children": [
        { "use": "UI/Menu/Guild/Figure", "name": "City", "icon": "UI/Sprites/HUD/home", "caption": "Highest city", "key": "guildMemberStats_city", "valueName": "cityText" },
        { "use": "UI/Menu/Guild/Figure", "name": "Standing", "icon": "UI/Sprites/Ranks/rank_00", "iconName": "standingImage", "caption": "Standing", "key": "guildMemberStats_standing", "valueName": "standingText" },
        { "use": "UI/Menu/Guild/Figure", "name": "cloutRow", "icon": "UI/Sprites/Voting/icon_clout", "caption": "Clout", "key": "guildMemberStats_clout", "valueName": "cloutText" },
        { "use": "UI/Menu/Guild/Figure", "name": "capitalRow", "icon": "UI/Sprites/Misc/icon_capital", "caption": "Given to the squad", "key": "guildMemberStats_capital", "valueName": "capitalText" } ] },
    { "use": "UI/Kit/Spinner", "name": "loadingIcon", "active": false, "at": [260, 0], "size": [120, 120] } ] }
