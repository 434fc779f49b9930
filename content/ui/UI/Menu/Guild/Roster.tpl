{ "name": "Roster", "rect": { "anchor": "stretch" },
  "components": [ { "type": "GuildRosterUIScript", "eventHousePriceText": "Event/eventHousePriceParent/Label", "eventHouseButtonText": "Event/eventHouseButton/Base/Label" } ],
  "children": [
    { "name": "Event", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "size": [456, 0] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Label", "name": "Title", "anchor": "top", "at": [0, -34], "size": [408, 48], "fontSize": 38, "text": "SQUAD EVENT", "key": "guildEvent_header" },
        { "name": "Timer", "rect": { "anchor": "top", "at": [-106, -384], "size": [200, 52] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ],
          "children": [
            { "use": "UI/Kit/Image", "name": "Clock", "anchor": "left", "at": [28, 0], "size": [60, 60], "sprite": "UI/Sprites/HUD/clock" },
            { "use": "UI/Kit/Label", "name": "eventTimerText", "anchor": "stretch", "margins": [60, 4, 16, 4], "fontSize": 34, "style": "WhiteText" } ] },
        { "name": "Picture", "rect": { "anchor": "top", "at": [0, -184], "size": [432, 244] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
          "children": [
            { "name": "Window", "rect": { "anchor": "stretch", "margins": [12, 16, 12, 12] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#BFE3F2", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
              "children": [
                { "use": "UI/Kit/Image", "name": "eventCityIcon", "anchor": "stretch", "color": "#FFFFFFB0", "components": [ { "type": "Image", "overflows": true } ] },
                { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "components": [ { "type": "Image", "keepsAspect": false } ] } ] },
            { "use": "UI/Kit/Image", "name": "eventHouseIcon", "at": [0, 0], "size": [300, 300] } ] },
        { "use": "UI/Kit/RichLabel", "name": "eventHouseInfoText", "anchor": "top", "at": [0, -332], "size": [424, 44], "fontSize": 34, "align": "MiddleCenter" },
        { "use": "UI/Kit/PriceTag", "name": "eventHousePriceParent", "anchor": "top", "at": [106, -384], "size": [200, 52] },
        { "use": "UI/Kit/Label", "name": "eventHouseStatusText", "active": false, "anchor": "top", "at": [106, -384], "size": [204, 52], "fontSize": 34, "style": "LightGreenText", "text": "Your house", "key": "guildEvent_renovating" },
        { "use": "UI/Kit/Avatar", "name": "eventHousePlayerAvatar", "anchor": "bottom", "at": [-76, 164], "size": [96, 96] },
        { "use": "UI/Kit/Image", "name": "Plus", "anchor": "bottom", "at": [0, 164], "size": [36, 36], "sprite": "UI/Sprites/UI/sign_plus", "color": "#A79F94" },
        { "use": "UI/Kit/Avatar", "name": "eventHousePartnerAvatar", "anchor": "bottom", "at": [76, 164], "size": [96, 96] },
        { "use": "UI/Kit/Button", "name": "eventHouseButton", "anchor": "bottom", "at": [0, 64], "size": [408, 96], "label": "LOOK FOR PARTNER", "fontSize": 36, "change": { "Base/Label": { "margins": [20, 18, 20, 10] } }, "onClick": "GuildRosterUIScript.OnEventHouseButtonTapped" } ] },
    { "name": "Card", "rect": { "anchor": "stretchTop", "pivot": [1, 1], "size": [-472, 172] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "insigniaImage", "anchor": "left", "at": [88, 0], "size": [144, 144] },
        { "use": "UI/Kit/RichLabel", "name": "nameText", "anchor": "topLeft", "pivot": [0, 1], "at": [176, -12], "size": [352, 60], "fontSize": 44, "components": [ { "type": "Text", "wraps": false } ] },
        { "use": "UI/Kit/Image", "name": "People", "anchor": "topLeft", "at": [200, -96], "size": [44, 44], "sprite": "UI/Sprites/Things/people_2" },
        { "use": "UI/Kit/Label", "name": "membersText", "anchor": "topLeft", "pivot": [0, 0.5], "at": [232, -96], "size": [120, 48], "fontSize": 38, "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "statusText", "anchor": "topLeft", "pivot": [0, 0.5], "at": [364, -96], "size": [144, 48], "fontSize": 38, "align": "MiddleLeft", "style": "BrownText" },
        { "use": "UI/Kit/Image", "name": "regionImage", "anchor": "topLeft", "at": [140, -140], "size": [60, 40] },
        { "name": "Buttons", "rect": { "anchor": "bottomRight", "pivot": [1, 0], "at": [-100, 8], "size": [320, 80] }, "components": [ { "type": "HorizontalLayout", "spacing": 8, "alignment": "Right" } ],
          "children": [
            { "use": "UI/Kit/ButtonGold", "name": "capitalInvestButton", "size": [216, 80], "label": "INVEST", "key": "guildInvest_button", "fontSize": 36, "onClick": "GuildRosterUIScript.OnInvestButtonTapped" },
            { "use": "UI/Kit/RoundButton", "name": "inviteButton", "size": [80, 80], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_plus", "iconSize": [44, 44], "onClick": "GuildRosterUIScript.OnInviteButtonTapped" } ] },
        { "use": "UI/Kit/RoundButton", "name": "Settings", "anchor": "bottomRight", "at": [-52, 48], "size": [80, 80], "icon": "UI/Sprites/HUD/options", "iconSize": [56, 56], "onClick": "GuildRosterUIScript.OnSettingsButtonTapped" },
        { "use": "UI/Kit/Counter", "name": "capitalDisplay", "anchor": "topRight", "pivot": [1, 1], "at": [-20, -8], "size": [300, 72], "components": [ { "type": "Button", "enabled": false } ],
          "change": { "Base/AddMore": { "active": false }, "Base/Amount": { "margins": [52, 2, 16, 2] } } } ] },
    { "use": "UI/Kit/LongList", "name": "guildMembersScrollRect", "anchor": "stretch", "margins": [472, 0, 0, 184], "spacing": 8,
      "content": [ { "use": "UI/Menu/Guild/MemberRow", "name": "guildMember", "active": false } ] },
    { "use": "UI/Menu/Guild/Club", "name": "clubhouse", "active": false, "anchor": "stretch", "margins": [476, 0, 4, 180] } ] }
