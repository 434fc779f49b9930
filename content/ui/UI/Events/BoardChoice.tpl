{ "name": "BoardChoice", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [0, 0], "size": [408, 0] },
  "children": [
    { "use": "UI/Kit/Label", "name": "profitTitle", "anchor": "stretchTop", "at": [0, -456], "size": [-40, 48], "fontSize": 30, "text": "Most profit", "key": "profitBoard_label" },
    { "use": "UI/Kit/Label", "name": "cloutTitle", "active": false, "anchor": "stretchTop", "at": [0, -456], "size": [-40, 48], "fontSize": 30, "text": "Most clout", "key": "cloutBoard_label" },
    { "use": "UI/Kit/RoundButton", "name": "profitToggle", "anchor": "top", "at": [-64, -532], "size": [100, 100], "icon": "UI/Sprites/Misc/icon_profit", "iconSize": [68, 68], "onClick": "LeaderboardUIScript.OnToggleLeaderboardTapped" },
    { "use": "UI/Kit/RoundButton", "name": "cloutToggle", "anchor": "top", "at": [64, -532], "size": [100, 100], "icon": "UI/Sprites/Voting/icon_clout", "iconSize": [68, 68], "onClick": "LeaderboardUIScript.OnToggleLeaderboardTapped" } ] }
