{ "use": "UI/Kit/HudMenu", "name": "VotingSubmittedMenu", "title": "POLLING PLACE", "key": "pollingPlace", "size": [1380, 888],
  "components": [ "ViewVotingSubmitted" ],
  "content": [
    { "name": "Vote", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [0, 0], "size": [420, 0] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "ReputationIconImage", "anchor": "top", "at": [0, -100], "size": [168, 168],
          "components": [ { "type": "Image", "raycastTarget": true }, { "type": "Button", "onClick": "ViewVotingSubmitted.OnReputationTapped" } ] },
        { "use": "UI/Kit/Label", "name": "ReputationRankText", "anchor": "stretchTop", "at": [0, -212], "size": [-32, 52], "fontSize": 36 },
        { "use": "UI/Kit/Bar", "name": "ReputationProgressBar", "anchor": "top", "at": [0, -268], "size": [344, 52], "look": "UI/Sprites/UI/bar_gold" },
        { "use": "UI/Kit/Image", "name": "Key", "anchor": "top", "at": [-52, -340], "size": [72, 72], "sprite": "UI/Sprites/Voting/icon_key" },
        { "use": "UI/Kit/Label", "name": "SubmissionKeyText", "anchor": "top", "at": [48, -340], "size": [120, 60], "align": "MiddleLeft", "fontSize": 38 },
        { "use": "UI/Kit/Label", "name": "SetsLabel", "anchor": "stretchTop", "at": [0, -416], "size": [-32, 48], "fontSize": 30, "key": "dailyVotes_label", "text": "Today's votes" },
        { "use": "UI/Kit/Bar", "name": "DailySetsProgressBar", "anchor": "top", "at": [0, -466], "size": [344, 52] },
        { "use": "UI/Kit/Label", "name": "DailySetsTooltipText", "anchor": "stretchTop", "at": [0, -540], "size": [-40, 84], "fontSize": 24, "style": "GreyText", "key": "dailyVotes_detail", "text": "Complete them all for a bonus, every day." },
        { "use": "UI/Kit/Button", "name": "VoteNowButton", "anchor": "bottom", "at": [0, 80], "size": [344, 128], "key": "voteNow_button", "label": "VOTE NOW", "onClick": "ViewVotingSubmitted.OnVoteButtonTapped" },
        { "use": "UI/Kit/ButtonGold", "name": "CollectButton", "active": false, "anchor": "bottom", "at": [0, 80], "size": [344, 128], "key": "collect", "label": "COLLECT", "onClick": "ViewVotingSubmitted.OnCollectButtonTapped" } ] },
    { "name": "Cities", "rect": { "anchor": "stretch", "margins": [436, 0, 0, 0] },
      "children": [
        { "use": "UI/Kit/Label", "name": "Heading", "anchor": "stretchTop", "at": [0, -28], "size": [-32, 52], "fontSize": 34, "key": "yourShowcases_label", "text": "Your showcases" },
        { "use": "UI/Kit/ScrollList", "name": "List", "anchor": "stretch", "margins": [0, 0, 0, 48], "padding": [8, 28, 8, 8],
          "content": [ { "use": "UI/Showcase/City", "name": "squadEvent", "active": false }, { "use": "UI/Showcase/City", "name": "city" } ] },
        { "name": "ShowcaseLockObject", "active": false, "rect": { "anchor": "bottom", "at": [0, 64], "size": [800, 120] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/shade" } ],
          "children": [ { "use": "UI/Kit/Label", "name": "Why", "anchor": "stretch", "margins": [32, 12, 32, 12], "fontSize": 30, "style": "WhiteText", "key": "showcaseLocked_label", "text": "Sell more houses to show your own here." } ] } ] } ] }
