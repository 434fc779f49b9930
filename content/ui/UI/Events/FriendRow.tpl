{ "use": "UI/Menu/LeaderboardRow", "name": "FriendRow",
  "components": [ { "type": "FriendLeaderboardTabUIScript", "backgroundColor": ".", "playerAvatar": "Player" } ],
  "change": { "UsernameText": { "margins": [232, 44, 300, 8] } },
  "children": [ { "use": "UI/Kit/Label", "name": "CityText", "anchor": "stretch", "margins": [232, 10, 300, 60], "fontSize": 28, "align": "MiddleLeft", "style": "GreyText" } ] }
