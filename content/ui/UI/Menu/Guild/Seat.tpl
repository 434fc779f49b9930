{ "name": "Seat", "rect": { "size": [0, 0] },
  "components": [
    { "type": "Image", "color": "#FFFFFF00" }, "Button",
    { "type": "GuildMemberTabScript", "backgroundColor": "Plate", "button": ".", "playerAvatar": "Player",
      "roleSigns": [ "UI/Sprites/Things/hammer", "UI/Sprites/Things/key", "UI/Sprites/Things/crown" ] } ],
  "children": [
    { "name": "Player", "rect": { "anchor": "bottom", "at": [0, 404], "size": [157, 157] }, "components": [ { "type": "AvatarSelectButtonUIScript", "avatar": "Face", "pose": "bust_" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "Face", "anchor": "stretch" } ] },
    { "use": "UI/Kit/Image", "name": "Front", "anchor": "stretch", "keepsAspect": false },
    { "name": "Plate", "rect": { "anchor": "bottom", "at": [0, 77], "size": [226, 148] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false }, "ImageColorHelper" ],
      "children": [
        { "use": "UI/Kit/Label", "name": "UsernameText", "anchor": "stretchTop", "pivot": [0, 1], "at": [16, -3], "size": [-32, 46], "fontSize": 38, "font": "Quicksand Heavy", "align": "MiddleLeft", "components": [ { "type": "Text", "wraps": false } ] },
        { "use": "UI/Kit/Label", "name": "PointsText", "anchor": "bottomRight", "at": [-76, 33], "size": [64, 46], "fontSize": 30, "align": "MiddleRight", "components": [ { "type": "Text", "wraps": false } ] },
        { "use": "UI/Kit/Image", "name": "ProfitIcon", "active": false, "anchor": "bottomRight", "at": [-24, 34], "size": [36, 36], "sprite": "UI/Sprites/Misc/icon_capital" },
        { "use": "UI/Kit/Image", "name": "CloutIcon", "anchor": "bottomRight", "at": [-24, 34], "size": [36, 36], "sprite": "UI/Sprites/Voting/icon_clout" },
        { "name": "roleBackground", "rect": { "anchor": "top", "at": [14, -66], "size": [172, 34] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "raycastTarget": false }, "ImageColorHelper" ],
          "children": [ { "use": "UI/Kit/Label", "name": "RankingText", "anchor": "stretch", "margins": [36, 2, 12, 2], "fontSize": 30, "font": "Quicksand Heavy", "style": "WhiteText" } ] },
        { "use": "UI/Kit/Image", "name": "RankingImage", "anchor": "top", "at": [-76, -66], "size": [54, 54],
          "children": [
            { "use": "UI/Kit/Image", "name": "Ground", "size": [46, 46], "sprite": "UI/Sprites/UI/disc", "color": "#FFF8EC" },
            { "use": "UI/Kit/Image", "name": "roleSign", "at": [0, 1], "size": [38, 38] } ] },
        { "name": "Presence", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [-55, 10], "size": [-126, 46] }, "components": [ { "type": "HorizontalLayout", "spacing": 6, "alignment": "Center", "controlsWidth": true } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "onlineMark", "active": false, "size": [20, 20], "sprite": "UI/Sprites/UI/disc", "color": "#37B758", "components": [ { "type": "LayoutElement", "preferredWidth": 20 } ] },
            { "use": "UI/Kit/Label", "name": "statusText", "size": [160, 46], "fontSize": 26, "components": [ { "type": "Text", "wraps": false } ] } ] } ] },
    { "use": "UI/Kit/RoundButton", "name": "demotionNotification", "active": false, "anchor": "bottom", "at": [76, 300], "size": [72, 72], "look": "UI/Sprites/UI/round_coral", "icon": "UI/Sprites/Things/hourglass", "iconSize": [48, 48], "onClick": "GuildMemberTabScript.OnDemotionNotificationTapped" },
    { "use": "UI/Kit/RoundButton", "name": "joinPartnerButton", "active": false, "anchor": "bottom", "at": [76, 300], "size": [84, 84], "icon": "UI/Sprites/Things/handshake", "iconSize": [68, 68], "onClick": "GuildMemberTabScript.OnGuildEventGroupButtonTapped" },
    { "use": "UI/Kit/Image", "name": "pairedIndicator", "active": false, "anchor": "bottom", "at": [-84, 296], "size": [60, 60], "sprite": "UI/Sprites/Things/handshake" } ],
  "exposes": { "front": "Front:Image.sprite" } }
