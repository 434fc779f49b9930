{ "use": "UI/Kit/HudMenu", "name": "EventMenu", "title": "EVENTS", "key": "events_header", "size": [1400, 888],
  "components": [ { "type": "EventMenuUIScript",
    "tabWindows": [ "Panel/Content/Event", "Panel/Content/globalLeaderboard", "Panel/Content/friendLeaderboard" ],
    "headerTabs": [ "Panel/Content/EventTab", "Panel/Content/PlayersTab", "Panel/Content/FriendsTab" ] } ],
  "content": [
    { "use": "UI/Kit/TabLine" },
    { "use": "UI/Kit/Tab", "name": "EventTab", "anchor": "top", "at": [-408, -44], "size": [392, 84], "label": "Event", "key": "event_tab", "onClick": "EventMenuUIScript.SwitchTab(0)" },
    { "use": "UI/Kit/Tab", "name": "PlayersTab", "anchor": "top", "at": [0, -44], "size": [392, 84], "label": "All players", "key": "allPlayers_tab", "onClick": "EventMenuUIScript.SwitchTab(1)" },
    { "use": "UI/Kit/Tab", "name": "FriendsTab", "anchor": "top", "at": [408, -44], "size": [392, 84], "label": "Friends", "key": "friends_tab", "onClick": "EventMenuUIScript.SwitchTab(2)" },

    { "name": "Event", "rect": { "anchor": "stretch", "margins": [0, 0, 0, 96] },
      "children": [
        { "name": "Info", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [0, 0], "size": [408, 0] },
          "children": [
            { "use": "UI/Kit/Image", "name": "profitIcon", "anchor": "top", "at": [0, -124], "size": [208, 208], "sprite": "UI/Sprites/Misc/icon_profit" },
            { "use": "UI/Kit/Image", "name": "cloutIcon", "active": false, "anchor": "top", "at": [0, -124], "size": [208, 208], "sprite": "UI/Sprites/Voting/icon_clout" },
            { "use": "UI/Kit/Label", "name": "infoTitle", "anchor": "stretchTop", "at": [0, -292], "size": [-16, 112], "fontSize": 44, "font": "Quicksand Heavy" },
            { "use": "UI/Kit/Label", "name": "timer", "anchor": "stretchTop", "at": [0, -374], "size": [-40, 48], "fontSize": 30, "style": "GreyText" },
            { "use": "UI/Kit/RoundButton", "name": "Help", "anchor": "topRight", "at": [-44, -52], "size": [80, 80], "icon": "UI/Sprites/HUD/question", "iconSize": [60, 60],
              "components": [ { "type": "ThreeStepTutorialButtonUI", "tutorialType": "specialEvents" } ], "onClick": "ThreeStepTutorialButtonUI.OnButtonTapped" },
            { "use": "UI/Kit/ButtonPlain", "name": "rewardsButton", "anchor": "bottom", "at": [0, 180], "size": [336, 104], "label": "REWARDS", "key": "rewards_button", "onClick": "EventMenuUIScript.ToggleEventRewards(true)" },
            { "use": "UI/Kit/ButtonPlain", "name": "rulesButton", "anchor": "bottom", "at": [0, 68], "size": [336, 96], "fontSize": 36, "label": "RULES", "key": "rules_button", "onClick": "EventMenuUIScript.ToggleEventRules(true)" } ] },
        { "name": "Parts", "rect": { "anchor": "stretch", "margins": [424, 0, 0, 0] },
          "children": [
            { "name": "ladderPart", "rect": { "anchor": "stretch" },
              "children": [ { "use": "UI/Events/Ladder", "name": "ladder", "anchor": "stretch" } ] },
            { "name": "joinPart", "active": false, "rect": { "anchor": "stretch" },
              "children": [
                { "use": "UI/Kit/Sunburst", "color": "#A9E0F2", "change": { "Light": { "anchor": "center", "at": [0, 40] } } },
                { "use": "UI/Kit/Label", "name": "joinTexts0", "anchor": "stretchTop", "at": [0, -54], "size": [-64, 92], "fontSize": 34 },
                { "use": "UI/Events/Podium", "anchor": "bottom", "at": [0, 266],
                  "children": [
                    { "use": "UI/Kit/Image", "name": "winners0", "anchor": "top", "at": [0, 40], "size": [184, 184] },
                    { "use": "UI/Kit/Image", "name": "winners1", "anchor": "top", "at": [-158, -37], "size": [152, 152] },
                    { "use": "UI/Kit/Image", "name": "winners2", "anchor": "top", "at": [158, -77], "size": [152, 152] } ] },
                { "use": "UI/Kit/Label", "name": "joinTexts1", "anchor": "bottomLeft", "pivot": [0, 0.5], "at": [36, 42], "size": [464, 64], "fontSize": 28, "align": "MiddleLeft" },
                { "use": "UI/Kit/Label", "name": "joinTexts2", "anchor": "bottomLeft", "pivot": [0, 0.5], "at": [36, 106], "size": [464, 60], "fontSize": 30, "align": "MiddleLeft" },
                { "use": "UI/Kit/ButtonGold", "name": "joinButton", "anchor": "bottomRight", "at": [-208, 76], "size": [352, 116], "label": "JOIN", "key": "joinEvent_button", "onClick": "EventMenuUIScript.OnJoinEventButtonTapped" } ] },
            { "name": "waitingPart", "active": false, "rect": { "anchor": "stretch" },
              "children": [
                { "use": "UI/Kit/Sunburst", "color": "#A9E0F2", "change": { "Light": { "anchor": "center", "at": [0, 40] } } },
                { "use": "UI/Events/Podium", "anchor": "top", "at": [0, -252], "scale": 0.84, "children": [ { "use": "UI/Kit/Image", "name": "Trophy", "anchor": "top", "at": [0, 34], "size": [184, 184], "sprite": "UI/Sprites/Things/trophy" } ] },
                { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretchTop", "at": [0, -420], "size": [-112, 84], "fontSize": 34, "text": "A new ladder begins every Monday and every Thursday. Get a house ready!", "key": "noEvent_body" },
                { "name": "miniEvent", "active": false, "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 12], "size": [-64, 152] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
                  "children": [
                    { "use": "UI/Kit/Image", "name": "Icon", "anchor": "left", "at": [96, 0], "size": [128, 128], "sprite": "UI/Sprites/Store Icons/icon_tears02" },
                    { "use": "UI/Kit/Label", "name": "Name", "anchor": "stretchTop", "at": [72, -60], "size": [-208, 56], "fontSize": 38, "align": "MiddleLeft", "text": "ELBOW GREASE JAM", "key": "elbowGreaseEvent_menuHeader" },
                    { "use": "UI/Kit/Label", "name": "miniEventTimer", "anchor": "stretchBottom", "at": [72, 56], "size": [-208, 48], "fontSize": 32, "align": "MiddleLeft", "style": "GreyText" } ] } ] },
            { "name": "lockedPart", "active": false, "rect": { "anchor": "stretch" },
              "children": [
                { "use": "UI/Kit/Sunburst", "color": "#A9E0F2", "change": { "Light": { "anchor": "center", "at": [0, 40] } } },
                { "use": "UI/Kit/Image", "name": "Lock", "anchor": "top", "at": [0, -188], "size": [240, 240], "sprite": "UI/Sprites/HUD/lock" },
                { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretchTop", "at": [0, -364], "size": [-112, 160], "fontSize": 36, "text": "Special events open on the road through Salt Lake City.", "key": "eventsLocked_body" } ] },
            { "name": "rulesPart", "active": false, "rect": { "anchor": "stretch" },
              "children": [
                { "use": "UI/Kit/Label", "name": "Heading", "anchor": "stretchTop", "at": [0, -56], "size": [-224, 64], "fontSize": 42, "text": "RULES", "key": "rules_button" },
                { "use": "UI/Kit/Label", "name": "rulesTexts0", "anchor": "stretchTop", "at": [0, -156], "size": [-96, 104], "fontSize": 34 },
                { "use": "UI/Kit/Label", "name": "rulesTexts1", "anchor": "stretchTop", "at": [0, -276], "size": [-96, 104], "fontSize": 34 },
                { "use": "UI/Kit/Label", "name": "rulesTexts2", "anchor": "stretchTop", "at": [0, -396], "size": [-96, 104], "fontSize": 34 },
                { "use": "UI/Kit/Label", "name": "rulesTexts3", "anchor": "stretchTop", "at": [0, -516], "size": [-96, 104], "fontSize": 34 },
                { "use": "UI/Kit/BackButton", "name": "CloseRules", "anchor": "topLeft", "at": [60, -56], "size": [80, 80], "onClick": "EventMenuUIScript.ToggleEventRules(false)" } ] },
            { "name": "rewardsPart", "active": false, "rect": { "anchor": "stretch" },
              "children": [
                { "use": "UI/Kit/Label", "name": "rewardsTitle", "anchor": "stretchTop", "at": [0, -32], "size": [-224, 56], "fontSize": 40 },
                { "use": "UI/Kit/Label", "name": "rewardsCity", "anchor": "stretchTop", "at": [0, -76], "size": [-224, 40], "fontSize": 30, "style": "GreyText" },
                { "use": "UI/Kit/BackButton", "name": "CloseRewards", "anchor": "topLeft", "at": [60, -52], "size": [80, 80], "onClick": "EventMenuUIScript.ToggleEventRewards(false)" },
                { "use": "UI/Kit/ScrollList", "name": "List", "anchor": "stretch", "margins": [0, 0, 0, 104], "content": [ { "use": "UI/Events/Reward", "name": "reward" } ] } ] } ] } ] },

    { "name": "profile", "active": false, "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [0, -48], "size": [408, -96] },
      "children": [
        { "use": "UI/Kit/Avatar", "name": "playerAvatar", "anchor": "top", "at": [0, -108], "size": [208, 208], "components": [ { "type": "Image", "color": "#FFFFFF00" }, { "type": "Button", "onClick": [ "ManagerUIScript.PlaySound_Select", "ManagerUIScript.ShowAvatarMenu" ] } ] },
        { "use": "UI/Kit/Label", "name": "playerName", "anchor": "stretchTop", "at": [0, -244], "size": [-40, 56], "fontSize": 44 },
        { "use": "UI/Kit/Image", "name": "Token", "anchor": "top", "at": [-104, -312], "size": [60, 60], "sprite": "UI/Sprites/Misc/icon_profit" },
        { "use": "UI/Kit/Label", "name": "lifetimeProfit", "anchor": "top", "at": [56, -312], "size": [232, 52], "fontSize": 36, "align": "MiddleLeft" },
        { "use": "UI/Kit/Image", "name": "Star", "anchor": "top", "at": [-104, -380], "size": [60, 60], "sprite": "UI/Sprites/Voting/icon_clout" },
        { "use": "UI/Kit/Label", "name": "clout", "anchor": "top", "at": [56, -380], "size": [232, 52], "fontSize": 36, "align": "MiddleLeft" } ] },

    { "name": "globalLeaderboard", "active": false, "rect": { "anchor": "stretch", "margins": [0, 0, 0, 96] }, "components": [ "GlobalLeaderboardUIScript" ],
      "children": [
        { "use": "UI/Events/BoardChoice" },
        { "name": "Board", "rect": { "anchor": "stretch", "margins": [424, 0, 0, 0] },
          "children": [
            { "use": "UI/Kit/LongList", "name": "list", "anchor": "stretch", "content": [ { "use": "UI/Menu/LeaderboardTab", "name": "player" } ] },
            { "use": "UI/Menu/LeaderboardTab", "name": "ownTab", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 4], "size": [-16, 104] },
            { "use": "UI/Kit/Label", "name": "waitingForEvent", "active": false, "at": [0, 40], "size": [720, 120], "fontSize": 36, "style": "GreyText", "text": "Nobody is on this board yet. Be the first!", "key": "emptyBoard_label" } ] } ] },

    { "name": "friendLeaderboard", "active": false, "rect": { "anchor": "stretch", "margins": [0, 0, 0, 96] }, "components": [ "FriendLeaderboardUIScript" ],
      "children": [
        { "name": "connected", "active": false, "rect": { "anchor": "stretch" },
          "children": [
            { "use": "UI/Events/BoardChoice" },
            { "use": "UI/Kit/ButtonPlain", "name": "InviteButton", "anchor": "bottom", "at": [212, 50], "size": [440, 92], "fontSize": 36, "label": "INVITE FRIENDS", "key": "inviteFriends_button", "onClick": "FriendLeaderboardUIScript.InviteFriends" },
            { "use": "UI/Kit/ScrollList", "name": "scroll", "anchor": "stretch", "margins": [424, 108, 0, 0], "content": [ { "use": "UI/Events/FriendRow", "name": "friend" } ] } ] },
        { "name": "notConnected", "active": false, "rect": { "anchor": "stretch", "margins": [424, 0, 0, 0] },
          "children": [
            { "use": "UI/Kit/Sunburst", "color": "#D9C8F8", "change": { "Light": { "anchor": "top", "at": [0, -168] } } },
            { "use": "UI/Kit/Image", "name": "Picture", "anchor": "top", "at": [0, -168], "size": [272, 272], "sprite": "UI/Sprites/HUD/squads" },
            { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretchTop", "at": [0, -376], "size": [-112, 136], "fontSize": 38, "text": "Connect your social account to see how your friends are doing!", "key": "connectFriends_body" },
            { "use": "UI/Kit/Button", "name": "ConnectButton", "anchor": "bottom", "at": [0, 96], "size": [400, 120], "label": "CONNECT", "key": "connect_button", "onClick": "FriendLeaderboardUIScript.ConnectToFacebook" } ] } ] } ] }
