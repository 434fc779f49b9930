{ "use": "UI/Kit/HudMenu", "name": "VotingSubmittedMenu", "title": "POLLING PLACE", "key": "pollingPlace", "size": [1380, 888],
  "components": [ "ViewVotingSubmitted" ],
  "content": [
    { "name": "Vote", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [0, 0], "size": [420, 0] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
      "children": [
        { "name": "Line", "rect": { "anchor": "stretchTop", "at": [0, -292], "size": [-64, 4] }, "components": [ { "type": "Image", "color": "#DDCBAE", "raycastTarget": false } ] },
        { "use": "UI/Kit/Image", "name": "ReputationIconImage", "anchor": "top", "at": [-102, -110], "size": [156, 156],
          "components": [ { "type": "Image", "raycastTarget": true }, { "type": "Button", "onClick": "ViewVotingSubmitted.OnReputationTapped" } ] },
        { "use": "UI/Kit/Label", "name": "ReputationRankText", "anchor": "top", "at": [78, -70], "size": [204, 84], "fontSize": 36 },
        { "use": "UI/Kit/Bar", "name": "ReputationProgressBar", "anchor": "top", "at": [0, -232], "size": [344, 52], "look": "UI/Sprites/UI/bar_gold" },
        { "use": "UI/Kit/Image", "name": "Key", "anchor": "top", "at": [36, -158], "size": [64, 64], "sprite": "UI/Sprites/Voting/icon_key" },
        { "use": "UI/Kit/Label", "name": "SubmissionKeyText", "anchor": "top", "at": [130, -158], "size": [112, 60], "align": "MiddleLeft", "fontSize": 38 },
        { "use": "UI/Kit/Label", "name": "SetsLabel", "anchor": "stretchTop", "at": [0, -338], "size": [-64, 48], "fontSize": 34, "key": "dailyVotes_label", "text": "Today's votes" },
        { "use": "UI/Kit/Bar", "name": "DailySetsProgressBar", "anchor": "top", "at": [0, -394], "size": [344, 52] },
        { "use": "UI/Kit/Label", "name": "DailySetsTooltipText", "anchor": "stretchTop", "at": [0, -474], "size": [-64, 84], "fontSize": 28, "style": "GreyText", "key": "dailyVotes_detail", "text": "Complete them all for a bonus, every day." },
        { "use": "UI/Kit/Button", "name": "VoteNowButton", "anchor": "bottom", "at": [0, 80], "size": [344, 128], "key": "voteNow_button", "label": "VOTE NOW", "onClick": "ViewVotingSubmitted.OnVoteButtonTapped",
          "children": [ { "use": "UI/Kit/Image", "name": "VotingLockObject", "active": false, "anchor": "topLeft", "at": [10, -12], "size": [72, 72], "sprite": "UI/Sprites/HUD/lock" } ] },
        { "use": "UI/Kit/ButtonGold", "name": "CollectButton", "active": false, "anchor": "bottom", "at": [0, 80], "size": [344, 128], "key": "collect", "label": "COLLECT", "onClick": "ViewVotingSubmitted.OnCollectButtonTapped" } ] },
    { "name": "Cities", "rect": { "anchor": "stretch", "margins": [436, 0, 0, 0] },
      "children": [
        { "use": "UI/Kit/Label", "name": "Heading", "anchor": "stretchTop", "at": [0, -28], "size": [-32, 52], "fontSize": 34, "key": "yourShowcases_label", "text": "Your showcases" },
        { "use": "UI/Kit/ScrollList", "name": "List", "anchor": "stretch", "margins": [0, 0, 0, 48], "padding": [8, 8, 8, 20],
          "content": [ { "use": "UI/Showcase/City", "name": "squadEvent", "active": false }, { "use": "UI/Showcase/City", "name": "city" },
            { "name": "Course", "rect": { "size": [820, 340] },
              "children": [
                { "name": "Example", "rect": { "at": [-176, 0], "size": [408, 288] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
                  "children": [
                    { "name": "Sky", "rect": { "anchor": "stretch", "margins": [14, 18, 14, 14] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#BFE3F2", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
                      "children": [
                        { "use": "UI/Kit/Image", "name": "Rays", "size": [640, 640], "sprite": "UI/Sprites/UI/rays", "color": "#FFFFFF60" },
                        { "use": "UI/Kit/Image", "name": "House", "size": [228, 228], "sprite": "UI/Sprites/Things/house" } ] } ] },
                { "name": "ownPhoto", "active": false, "turn": 2, "rect": { "at": [-176, 0], "size": [456, 332] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
                  "children": [
                    { "name": "Window", "rect": { "anchor": "stretch", "margins": [14, 18, 14, 16] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
                      "children": [
                        { "name": "ownPicture", "rect": { "anchor": "stretch" }, "components": [ { "type": "RawImage", "part": [0, 0.06, 1, 0.88], "raycastTarget": false } ] },
                        { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "components": [ { "type": "Image", "keepsAspect": false } ] } ] } ] },
                { "use": "UI/Kit/Image", "name": "Photo", "at": [120, 104], "size": [84, 84], "sprite": "UI/Sprites/Voting/icon_camera" },
                { "use": "UI/Kit/Label", "name": "PhotoLabel", "at": [280, 104], "size": [216, 76], "fontSize": 30, "style": "GreyText", "align": "MiddleLeft", "key": "showcaseCourse_photo", "text": "Take a picture" },
                { "use": "UI/Kit/Image", "name": "Votes", "at": [120, 0], "size": [84, 84], "sprite": "UI/Sprites/Voting/icon_vote" },
                { "use": "UI/Kit/Label", "name": "VotesLabel", "at": [280, 0], "size": [216, 76], "fontSize": 30, "style": "GreyText", "align": "MiddleLeft", "key": "showcaseCourse_votes", "text": "People vote" },
                { "use": "UI/Kit/Image", "name": "Prize", "at": [120, -104], "size": [84, 84], "sprite": "UI/Sprites/Things/trophy" },
                { "use": "UI/Kit/Label", "name": "PrizeLabel", "at": [280, -104], "size": [216, 76], "fontSize": 30, "style": "GreyText", "align": "MiddleLeft", "key": "showcaseCourse_prize", "text": "Win a prize" } ] } ] },
        { "name": "ShowcaseLockObject", "active": false, "rect": { "anchor": "top", "at": [0, -28], "size": [820, 60] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark" } ],
          "children": [ { "use": "UI/Kit/Label", "name": "Why", "anchor": "stretch", "margins": [32, 4, 32, 4], "fontSize": 30, "style": "WhiteText", "key": "showcaseLocked_label", "text": "Sell more houses to show your own here." } ] } ] } ] }
