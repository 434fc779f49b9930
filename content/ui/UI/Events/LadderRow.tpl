{ "use": "UI/Menu/LeaderboardRow", "name": "LadderRow",
  "components": [ { "type": "EventLeaderboardTabScript", "backgroundColor": ".", "playerAvatar": "Player" } ],
  "change": {
    "UsernameText": { "margins": [232, 8, 376, 8] },
    "PointsText": { "at": [-176, 0], "size": [192, 60] },
    "ProfitIcon": { "at": [-138, 0] }, "CloutIcon": { "at": [-138, 0] } },
  "children": [ { "use": "UI/Events/Gift", "anchor": "right", "at": [-56, 0], "size": [88, 88] } ] }
