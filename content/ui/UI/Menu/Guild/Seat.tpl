{ "name": "Seat", "rect": { "size": [0, 0] },
  "components": [
    { "type": "Image", "color": "#FFFFFF00" }, "Button",
    { "type": "GuildMemberTabScript", "backgroundColor": "Plate", "button": ".", "playerAvatar": "Player",
      "roleSigns": [ "UI/Sprites/Things/hammer", "UI/Sprites/Things/key", "UI/Sprites/Things/crown" ] } ],
  "children": [
    { "name": "Player", "rect": { "anchor": "bottom", "at": [0, 362], "size": [168, 168] }, "components": [ { "type": "AvatarSelectButtonUIScript", "avatar": "Face", "isBust": true } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Face", "anchor": "stretch" } ] },
    { "use": "UI/Kit/Image", "name": "Front", "anchor": "stretch", "keepsAspect": false },
    { "name": "Plate", "rect": { "anchor": "bottom", "at": [0, 46], "size": [228, 84] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false }, "ImageColorHelper" ],
      "children": [
        { "use": "UI/Kit/Label", "name": "UsernameText", "anchor": "stretch", "margins": [18, 40, 88, 2], "fontSize": 32, "align": "MiddleLeft", "components": [ { "type": "Text", "wraps": false } ] },
        { "use": "UI/Kit/Label", "name": "PointsText", "anchor": "right", "at": [-68, 19], "size": [44, 40], "fontSize": 30, "align": "MiddleRight" },
        { "use": "UI/Kit/Image", "name": "ProfitIcon", "active": false, "anchor": "right", "at": [-27, 20], "size": [34, 34], "sprite": "UI/Sprites/Misc/icon_capital" },
        { "use": "UI/Kit/Image", "name": "CloutIcon", "anchor": "right", "at": [-27, 20], "size": [34, 34], "sprite": "UI/Sprites/Voting/icon_clout" } ] },
    { "name": "roleBackground", "rect": { "anchor": "bottom", "at": [10, 26], "size": [176, 32] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "raycastTarget": false }, "ImageColorHelper" ],
      "children": [ { "use": "UI/Kit/Label", "name": "RankingText", "anchor": "stretch", "margins": [32, 0, 12, 0], "fontSize": 28, "style": "WhiteText" } ] },
    { "use": "UI/Kit/Image", "name": "RankingImage", "anchor": "bottom", "at": [-82, 26], "size": [52, 52],
      "children": [
        { "use": "UI/Kit/Image", "name": "Ground", "size": [42, 42], "sprite": "UI/Sprites/UI/disc", "color": "#FFF8EC" },
        { "use": "UI/Kit/Image", "name": "roleSign", "at": [0, 1], "size": [36, 36] } ] },
    { "use": "UI/Kit/Image", "name": "onlineMark", "active": false, "anchor": "bottom", "at": [102, 88], "size": [30, 30], "sprite": "UI/Sprites/UI/disc",
      "children": [ { "use": "UI/Kit/Image", "name": "Green", "size": [22, 22], "sprite": "UI/Sprites/UI/disc", "color": "#37B758" } ] },
    { "use": "UI/Kit/RoundButton", "name": "demotionNotification", "active": false, "anchor": "bottom", "at": [76, 250], "size": [72, 72], "look": "UI/Sprites/UI/round_coral", "icon": "UI/Sprites/Things/hourglass", "iconSize": [48, 48], "onClick": "GuildMemberTabScript.OnDemotionNotificationTapped" },
    { "use": "UI/Kit/RoundButton", "name": "joinPartnerButton", "active": false, "anchor": "bottom", "at": [76, 250], "size": [84, 84], "icon": "UI/Sprites/Things/handshake", "iconSize": [68, 68], "onClick": "GuildMemberTabScript.OnGuildEventGroupButtonTapped" },
    { "use": "UI/Kit/Image", "name": "pairedIndicator", "active": false, "anchor": "bottom", "at": [-84, 246], "size": [60, 60], "sprite": "UI/Sprites/Things/handshake" } ],
  "exposes": { "front": "Front:Image.sprite" } }
