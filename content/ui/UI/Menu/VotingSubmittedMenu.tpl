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
        { "use": "UI/Kit/Label", "name": "DailySetsTooltipText", "anchor": "stretchTop", "at": [0, -540], "size": [-40, 84], "fontSize": 28, "style": "GreyText", "key": "dailyVotes_detail", "text": "Complete them all for a bonus, every day." },
        { "use": "UI/Kit/Button", "name": "VoteNowButton", "anchor": "bottom", "at": [0, 80], "size": [344, 128], "key": "voteNow_button", "label": "VOTE NOW", "onClick": "ViewVotingSubmitted.OnVoteButtonTapped" },
        { "use": "UI/Kit/ButtonGold", "name": "CollectButton", "active": false, "anchor": "bottom", "at": [0, 80], "size": [344, 128], "key": "collect", "label": "COLLECT", "onClick": "ViewVotingSubmitted.OnCollectButtonTapped" } ] },
    { "name": "Cities", "rect": { "anchor": "stretch", "margins": [436, 0, 0, 0] },
      "children": [
        { "use": "UI/Kit/Label", "name": "Heading", "anchor": "stretchTop", "at": [0, -28], "size": [-32, 52], "fontSize": 34, "key": "yourShowcases_label", "text": "Your showcases" },
        { "use": "UI/Kit/ScrollList", "name": "List", "anchor": "stretch", "margins": [0, 0, 0, 48], "padding": [8, 8, 8, 20],
          "content": [ { "use": "UI/Showcase/City", "name": "squadEvent", "active": false }, { "use": "UI/Showcase/City", "name": "city" },
            { "name": "Course", "rect": { "size": [820, 340] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
              "children": [
                { "use": "UI/Kit/Image", "name": "Photo", "at": [-270, 34], "size": [184, 184], "sprite": "UI/Sprites/Voting/icon_camera" },
                { "name": "ownPhoto", "active": false, "turn": 4, "rect": { "at": [-276, 42], "size": [244, 216] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
                  "children": [
                    { "name": "Window", "rect": { "anchor": "stretch", "margins": [14, 18, 14, 16] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
                      "children": [
                        { "name": "ownPicture", "rect": { "anchor": "stretch" }, "components": [ { "type": "RawImage", "part": [0, 0.06, 1, 0.88], "raycastTarget": false } ] },
                        { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "components": [ { "type": "Image", "keepsAspect": false } ] } ] } ] },
                { "use": "UI/Kit/Label", "name": "PhotoLabel", "anchor": "bottom", "at": [-270, 48], "size": [256, 48], "fontSize": 30, "key": "showcaseCourse_photo", "text": "Take a picture" },
                { "use": "UI/Kit/Image", "name": "ThenVotes", "at": [-135, 34], "size": [60, 60], "sprite": "UI/Sprites/UI/sign_next", "color": "#2BA59A" },
                { "use": "UI/Kit/Image", "name": "Votes", "at": [0, 34], "size": [184, 184], "sprite": "UI/Sprites/Voting/icon_vote" },
                { "use": "UI/Kit/Label", "name": "VotesLabel", "anchor": "bottom", "at": [0, 48], "size": [256, 48], "fontSize": 30, "key": "showcaseCourse_votes", "text": "People vote" },
                { "use": "UI/Kit/Image", "name": "ThenPrize", "at": [135, 34], "size": [60, 60], "sprite": "UI/Sprites/UI/sign_next", "color": "#2BA59A" },
                { "use": "UI/Kit/Image", "name": "Prize", "at": [270, 34], "size": [184, 184], "sprite": "UI/Sprites/Things/trophy" },
                { "use": "UI/Kit/Label", "name": "PrizeLabel", "anchor": "bottom", "at": [270, 48], "size": [256, 48], "fontSize": 30, "key": "showcaseCourse_prize", "text": "Win a prize" } ] } ] },
        { "name": "ShowcaseLockObject", "active": false, "rect": { "anchor": "top", "at": [0, -28], "size": [820, 60] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark" } ],
          "children": [ { "use": "UI/Kit/Label", "name": "Why", "anchor": "stretch", "margins": [32, 4, 32, 4], "fontSize": 30, "style": "WhiteText", "key": "showcaseLocked_label", "text": "Sell more houses to show your own here." } ] } ] } ] }
