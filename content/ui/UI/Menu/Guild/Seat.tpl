{ "name": "Seat", "rect": { "size": [0, 0] },
  "components": [
    { "type": "Image", "color": "#FFFFFF00" }, "Button",
    { "type": "GuildMemberTabScript", "backgroundColor": "Plate", "button": ".", "playerAvatar": "Player",
      "roleSigns": [ "UI/Sprites/Things/hammer", "UI/Sprites/Things/key", "UI/Sprites/Things/crown" ] } ],
  "children": [
    { "name": "Player", "rect": { "anchor": "bottom", "at": [0, 404], "size": [157, 157] }, "components": [ { "type": "AvatarSelectButtonUIScript", "avatar": "Face", "isBust": true } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Face", "anchor": "stretch" } ] },
    { "use": "UI/Kit/Image", "name": "Front", "anchor": "stretch", "keepsAspect": false },
    { "name": "Plate", "rect": { "anchor": "bottom", "at": [0, 76], "size": [220, 116] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false }, "ImageColorHelper" ],
      "children": [
        { "use": "UI/Kit/Label", "name": "UsernameText", "anchor": "stretch", "margins": [18, 58, 88, 6], "fontSize": 38, "font": "Quicksand Heavy", "align": "MiddleLeft", "components": [ { "type": "Text", "wraps": false } ] },
        { "use": "UI/Kit/Label", "name": "PointsText", "anchor": "right", "at": [-72, 28], "size": [44, 48], "fontSize": 36, "align": "MiddleRight" },
        { "use": "UI/Kit/Image", "name": "ProfitIcon", "active": false, "anchor": "right", "at": [-30, 30], "size": [42, 42], "sprite": "UI/Sprites/Misc/icon_capital" },
        { "use": "UI/Kit/Image", "name": "CloutIcon", "anchor": "right", "at": [-30, 30], "size": [42, 42], "sprite": "UI/Sprites/Voting/icon_clout" } ] },
    { "name": "roleBackground", "rect": { "anchor": "bottom", "at": [14, 50], "size": [168, 42] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "raycastTarget": false }, "ImageColorHelper" ],
      "children": [ { "use": "UI/Kit/Label", "name": "RankingText", "anchor": "stretch", "margins": [36, 2, 12, 2], "fontSize": 32, "font": "Quicksand Heavy", "style": "WhiteText" } ] },
    { "use": "UI/Kit/Image", "name": "RankingImage", "anchor": "bottom", "at": [-74, 50], "size": [62, 62],
      "children": [
        { "use": "UI/Kit/Image", "name": "Ground", "size": [54, 54], "sprite": "UI/Sprites/UI/disc", "color": "#FFF8EC" },
        { "use": "UI/Kit/Image", "name": "roleSign", "at": [0, 1], "size": [46, 46] } ] },
    { "use": "UI/Kit/Image", "name": "onlineMark", "active": false, "anchor": "bottom", "at": [100, 128], "size": [30, 30], "sprite": "UI/Sprites/UI/disc",
      "children": [ { "use": "UI/Kit/Image", "name": "Green", "size": [22, 22], "sprite": "UI/Sprites/UI/disc", "color": "#37B758" } ] },
    { "use": "UI/Kit/RoundButton", "name": "demotionNotification", "active": false, "anchor": "bottom", "at": [76, 300], "size": [72, 72], "look": "UI/Sprites/UI/round_coral", "icon": "UI/Sprites/Things/hourglass", "iconSize": [48, 48], "onClick": "GuildMemberTabScript.OnDemotionNotificationTapped" },
    { "use": "UI/Kit/RoundButton", "name": "joinPartnerButton", "active": false, "anchor": "bottom", "at": [76, 300], "size": [84, 84], "icon": "UI/Sprites/Things/handshake", "iconSize": [68, 68], "onClick": "GuildMemberTabScript.OnGuildEventGroupButtonTapped" },
    { "use": "UI/Kit/Image", "name": "pairedIndicator", "active": false, "anchor": "bottom", "at": [-84, 296], "size": [60, 60], "sprite": "UI/Sprites/Things/handshake" } ],
  "exposes": { "front": "Front:Image.sprite" } }
