{ "name": "MemberRow", "rect": { "size": [864, 132] },
  "components": [
    { "type": "Image", "sprite": "UI/Sprites/UI/inset_white" }, "ImageColorHelper",
    { "type": "Button", "looks": { "pressed": "#E6E6E6", "disabled": "#FFFFFF" } },
    { "type": "GuildMemberTabScript", "backgroundColor": ".", "button": ".", "playerAvatar": "Player",
      "roleSigns": [ "UI/Sprites/Things/hammer", "UI/Sprites/Things/key", "UI/Sprites/Things/crown" ] } ],
  "children": [
    { "name": "Paper", "rect": { "anchor": "stretch", "margins": [3, 3, 3, 5] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFFFFF90", "raycastTarget": false } ] },
    { "use": "UI/Kit/Avatar", "name": "Player", "anchor": "left", "at": [76, 0], "size": [116, 116] },
    { "use": "UI/Kit/Image", "name": "RankingImage", "anchor": "left", "at": [122, -32], "size": [56, 56],
      "children": [
        { "use": "UI/Kit/Image", "name": "Ground", "size": [42, 42], "sprite": "UI/Sprites/UI/disc", "color": "#FFF8EC" },
        { "use": "UI/Kit/Image", "name": "roleSign", "at": [0, 1], "size": [36, 36] } ] },
    { "use": "UI/Kit/Label", "name": "UsernameText", "anchor": "stretch", "margins": [172, 64, 280, 8], "fontSize": 44, "align": "MiddleLeft", "components": [ { "type": "Text", "wraps": false } ] },
    { "name": "roleBackground", "rect": { "anchor": "bottomLeft", "pivot": [0, 0], "at": [172, 16], "size": [184, 42] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "raycastTarget": false }, "ImageColorHelper" ],
      "children": [ { "use": "UI/Kit/Label", "name": "RankingText", "anchor": "stretch", "margins": [14, 2, 14, 2], "fontSize": 30, "style": "WhiteText" } ] },
    { "use": "UI/Kit/Image", "name": "onlineMark", "active": false, "anchor": "bottomLeft", "at": [384, 38], "size": [22, 22], "sprite": "UI/Sprites/UI/disc", "color": "#37B758" },
    { "use": "UI/Kit/Label", "name": "statusText", "anchor": "stretch", "margins": [406, 14, 240, 70], "fontSize": 28, "align": "MiddleLeft" },
    { "use": "UI/Kit/RoundButton", "name": "demotionNotification", "active": false, "anchor": "right", "at": [-230, 0], "size": [72, 72], "look": "UI/Sprites/UI/round_coral", "icon": "UI/Sprites/Things/hourglass", "iconSize": [48, 48], "onClick": "GuildMemberTabScript.OnDemotionNotificationTapped" },
    { "use": "UI/Kit/RoundButton", "name": "joinPartnerButton", "active": false, "anchor": "right", "at": [-232, 0], "size": [92, 92], "icon": "UI/Sprites/Things/handshake", "iconSize": [76, 76], "onClick": "GuildMemberTabScript.OnGuildEventGroupButtonTapped",
      "children": [
        { "use": "UI/Kit/Image", "name": "Disc", "anchor": "bottomRight", "at": [-10, 16], "size": [40, 40], "sprite": "UI/Sprites/UI/disc", "color": "#2BA59A",
          "children": [ { "use": "UI/Kit/Image", "name": "Plus", "size": [24, 24], "sprite": "UI/Sprites/UI/sign_plus" } ] } ] },
    { "use": "UI/Kit/Image", "name": "pairedIndicator", "active": false, "anchor": "left", "at": [32, -24], "size": [52, 52], "sprite": "UI/Sprites/Things/handshake" },
    { "use": "UI/Kit/Label", "name": "PointsText", "anchor": "right", "pivot": [1, 0.5], "at": [-84, 0], "size": [112, 56], "fontSize": 42, "align": "MiddleRight" },
    { "use": "UI/Kit/Image", "name": "ProfitIcon", "active": false, "anchor": "right", "at": [-46, 0], "size": [56, 56], "sprite": "UI/Sprites/Misc/icon_capital" },
    { "use": "UI/Kit/Image", "name": "CloutIcon", "anchor": "right", "at": [-46, 0], "size": [56, 56], "sprite": "UI/Sprites/Voting/icon_clout" } ] }
