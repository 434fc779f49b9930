{ "use": "UI/Menu/LeaderboardRow", "name": "LeaderboardTab",
  "components": [ { "type": "LeaderboardTabScript", "backgroundColor": ".", "playerAvatar": "Player" } ] }
