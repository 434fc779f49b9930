{ "name": "Roster", "rect": { "anchor": "stretch" },
  "components": [ { "type": "GuildRosterUIScript", "eventHousePriceText": "Event/eventHousePriceParent/Label", "eventHouseButtonText": "Event/eventHouseButton/Base/Label" } ],
  "children": [
    { "name": "Event", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "size": [440, 0] },
      "children": [
        { "use": "UI/Kit/Label", "name": "Title", "anchor": "top", "at": [0, -36], "size": [440, 56], "fontSize": 44, "text": "SQUAD EVENT", "key": "guildEvent_header" },
        { "name": "Timer", "rect": { "anchor": "top", "at": [-102, -394], "size": [204, 56] },
          "children": [
            { "use": "UI/Kit/Image", "name": "Clock", "anchor": "left", "at": [28, 0], "size": [60, 60], "sprite": "UI/Sprites/HUD/clock" },
            { "use": "UI/Kit/Label", "name": "eventTimerText", "anchor": "stretch", "margins": [68, 4, 4, 4], "fontSize": 38, "align": "MiddleLeft" } ] },
        { "name": "Picture", "rect": { "anchor": "top", "at": [0, -190], "size": [440, 236] },
          "children": [
            { "name": "Window", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#BFE3F2", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
              "children": [
                { "use": "UI/Kit/Image", "name": "eventCityIcon", "anchor": "stretch", "color": "#FFFFFFB0", "components": [ { "type": "Image", "overflows": true } ] },
                { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "components": [ { "type": "Image", "keepsAspect": false } ] } ] },
            { "use": "UI/Kit/Image", "name": "eventHouseIcon", "at": [0, 0], "size": [276, 276] } ] },
        { "use": "UI/Kit/RichLabel", "name": "eventHouseInfoText", "anchor": "top", "at": [0, -338], "size": [432, 48], "fontSize": 36, "align": "MiddleCenter" },
        { "use": "UI/Kit/IconText", "name": "eventHousePriceParent", "icon": "UI/Sprites/Misc/icon_capital", "fontSize": 38, "anchor": "top", "at": [106, -394], "size": [204, 56] },
        { "use": "UI/Kit/Label", "name": "eventHouseStatusText", "active": false, "anchor": "top", "at": [106, -394], "size": [204, 52], "fontSize": 34, "style": "LightGreenText", "text": "Your house", "key": "guildEvent_renovating" },
        { "use": "UI/Kit/Avatar", "name": "eventHousePlayerAvatar", "anchor": "bottom", "at": [-76, 158], "size": [96, 96] },
        { "use": "UI/Kit/Image", "name": "Plus", "anchor": "bottom", "at": [0, 158], "size": [36, 36], "sprite": "UI/Sprites/UI/sign_plus", "color": "#A79F94" },
        { "use": "UI/Kit/Avatar", "name": "eventHousePartnerAvatar", "anchor": "bottom", "at": [76, 158], "size": [96, 96] },
        { "use": "UI/Kit/Button", "name": "eventHouseButton", "anchor": "bottom", "at": [0, 52], "size": [432, 104], "label": "LOOK FOR PARTNER", "fontSize": 36, "change": { "Base/Label": { "margins": [20, 18, 20, 10] } }, "onClick": "GuildRosterUIScript.OnEventHouseButtonTapped" } ] },
    { "name": "Card", "rect": { "anchor": "stretchTop", "pivot": [1, 1], "size": [-472, 120] },
      "children": [
        { "use": "UI/Kit/Image", "name": "insigniaImage", "anchor": "left", "at": [66, 0], "size": [108, 108] },
        { "use": "UI/Kit/RichLabel", "name": "nameText", "anchor": "topLeft", "pivot": [0, 1], "at": [128, -8], "size": [244, 56], "fontSize": 42, "components": [ { "type": "Text", "wraps": false } ] },
        { "use": "UI/Kit/Image", "name": "People", "anchor": "topLeft", "at": [150, -86], "size": [44, 44], "sprite": "UI/Sprites/Things/people_2" },
        { "use": "UI/Kit/Label", "name": "membersText", "anchor": "topLeft", "pivot": [0, 0.5], "at": [180, -86], "size": [88, 48], "fontSize": 36, "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "statusText", "anchor": "topLeft", "pivot": [0, 0.5], "at": [280, -86], "size": [96, 48], "fontSize": 36, "align": "MiddleLeft", "style": "BrownText" },
        { "use": "UI/Kit/Image", "name": "regionImage", "anchor": "topLeft", "at": [104, -98], "size": [48, 32] },
        { "name": "Buttons", "rect": { "anchor": "right", "pivot": [1, 0.5], "at": [-96, 0], "size": [504, 84] }, "components": [ { "type": "HorizontalLayout", "spacing": 6, "alignment": "Right" } ],
          "children": [
            { "use": "UI/Kit/Counter", "name": "capitalDisplay", "size": [234, 76], "components": [ { "type": "Button", "enabled": false } ],
              "change": { "Base/AddMore": { "active": false }, "Base/Amount": { "margins": [38, 2, 16, 2] }, "Icon": { "at": [28, 2], "size": [76, 76] } } },
            { "use": "UI/Kit/ButtonGold", "name": "capitalInvestButton", "size": [172, 84], "label": "INVEST", "key": "guildInvest_button", "fontSize": 36, "change": { "Base/Label": { "margins": [14, 18, 14, 10] } }, "onClick": "GuildRosterUIScript.OnInvestButtonTapped" },
            { "use": "UI/Kit/RoundButton", "name": "inviteButton", "size": [80, 80], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_plus", "iconSize": [44, 44], "onClick": "GuildRosterUIScript.OnInviteButtonTapped" } ] },
        { "use": "UI/Kit/RoundButton", "name": "Settings", "anchor": "right", "at": [-48, 0], "size": [80, 80], "icon": "UI/Sprites/HUD/options", "iconSize": [56, 56], "onClick": "GuildRosterUIScript.OnSettingsButtonTapped" } ] },
    { "use": "UI/Kit/LongList", "name": "guildMembersScrollRect", "anchor": "stretch", "margins": [472, 0, 0, 132], "spacing": 8,
      "content": [ { "use": "UI/Menu/Guild/MemberRow", "name": "guildMember", "active": false } ] },
    { "use": "UI/Menu/Guild/Club", "name": "clubhouse", "active": false, "anchor": "stretch", "margins": [476, 0, 4, 128] } ] }
