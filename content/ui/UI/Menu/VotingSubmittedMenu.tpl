{ "use": "UI/Kit/HudMenu", "name": "VotingSubmittedMenu", "title": "POLLING PLACE", "key": "pollingPlace", "size": [1380, 888],
  "components": [ "ViewVotingSubmitted" ],
  "content": [
    { "name": "Vote", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "at": [0, 0], "size": [448, 0] },
      "children": [
        { "use": "UI/Kit/Sunburst", "color": "#8EDACB", "change": { "Light": { "anchor": "top", "at": [0, -164] } } },
        { "use": "UI/Kit/Image", "name": "Shade", "anchor": "top", "at": [0, -284], "size": [300, 56], "sprite": "UI/Sprites/UI/glow", "color": "#1B4A4480", "keepsAspect": false },
        { "use": "UI/Kit/Image", "name": "Ballot", "anchor": "top", "at": [0, -152], "size": [272, 272], "sprite": "UI/Sprites/Voting/icon_vote" },
        { "use": "UI/Kit/Label", "name": "SetsLabel", "anchor": "stretchTop", "at": [0, -344], "size": [-48, 60], "fontSize": 44, "font": "Quicksand Heavy", "key": "dailyVotes_label", "text": "Today's votes" },
        { "use": "UI/Kit/Bar", "name": "DailySetsProgressBar", "anchor": "top", "at": [0, -412], "size": [368, 56], "look": "UI/Sprites/UI/bar_gold" },
        { "use": "UI/Kit/Label", "name": "DailySetsTooltipText", "anchor": "stretchTop", "at": [0, -492], "size": [-56, 80], "fontSize": 28, "key": "dailyVotes_detail", "text": "Complete them all for a bonus, every day." },
        { "use": "UI/Kit/Button", "name": "VoteNowButton", "anchor": "bottom", "at": [0, 96], "size": [384, 136], "fontSize": 52, "key": "voteNow_button", "label": "VOTE NOW", "onClick": "ViewVotingSubmitted.OnVoteButtonTapped",
          "children": [ { "use": "UI/Kit/Image", "name": "VotingLockObject", "active": false, "anchor": "topLeft", "at": [10, -12], "size": [72, 72], "sprite": "UI/Sprites/HUD/lock" } ] },
        { "use": "UI/Kit/ButtonGold", "name": "CollectButton", "active": false, "anchor": "bottom", "at": [0, 96], "size": [384, 136], "fontSize": 52, "key": "collect", "label": "COLLECT", "onClick": "ViewVotingSubmitted.OnCollectButtonTapped" } ] },
    { "name": "Reputation", "rect": { "anchor": "stretchTop", "pivot": [0.5, 1], "margins": [472, 0, 0, 0], "size": [0, 128] },
      "children": [
        { "use": "UI/Kit/Image", "name": "ReputationIconImage", "anchor": "left", "at": [76, 0], "size": [128, 128],
          "components": [ { "type": "Image", "raycastTarget": true }, { "type": "Button", "onClick": "ViewVotingSubmitted.OnReputationTapped" } ] },
        { "use": "UI/Kit/Label", "name": "ReputationRankText", "anchor": "left", "pivot": [0, 0.5], "at": [160, 28], "size": [420, 52], "fontSize": 36, "align": "MiddleLeft" },
        { "use": "UI/Kit/Bar", "name": "ReputationProgressBar", "anchor": "left", "pivot": [0, 0.5], "at": [156, -24], "size": [424, 44], "look": "UI/Sprites/UI/bar_gold" },
        { "use": "UI/Kit/Image", "name": "Key", "anchor": "right", "at": [-152, 0], "size": [88, 88], "sprite": "UI/Sprites/Voting/icon_key" },
        { "use": "UI/Kit/Label", "name": "SubmissionKeyText", "anchor": "right", "at": [-52, 0], "size": [96, 60], "align": "MiddleLeft", "fontSize": 44 } ] },
    { "name": "Cities", "rect": { "anchor": "stretch", "margins": [472, 0, 0, 136] },
      "children": [
        { "use": "UI/Kit/Label", "name": "Heading", "anchor": "stretchTop", "at": [0, -26], "size": [-32, 48], "fontSize": 30, "style": "GreyText", "key": "yourShowcases_label", "text": "Your showcases" },
        { "use": "UI/Kit/ScrollList", "name": "List", "anchor": "stretch", "margins": [0, 0, 0, 48], "padding": [8, 4, 8, 8],
          "content": [ { "use": "UI/Showcase/City", "name": "squadEvent", "active": false }, { "use": "UI/Showcase/City", "name": "city" },
            { "name": "Course", "rect": { "size": [820, 236] },
              "children": [
                { "name": "Example", "rect": { "at": [-200, 0], "size": [320, 224] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
                  "children": [
                    { "name": "Sky", "rect": { "anchor": "stretch", "margins": [14, 18, 14, 14] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#BFE3F2", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
                      "children": [
                        { "use": "UI/Kit/Image", "name": "Rays", "size": [640, 640], "sprite": "UI/Sprites/UI/rays", "color": "#FFFFFF60" },
                        { "use": "UI/Kit/Image", "name": "House", "size": [180, 180], "sprite": "UI/Sprites/Things/house" } ] } ] },
                { "name": "ownPhoto", "active": false, "turn": 2, "rect": { "at": [-200, 0], "size": [328, 232] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_white", "raycastTarget": false } ],
                  "children": [
                    { "name": "Window", "rect": { "anchor": "stretch", "margins": [14, 18, 14, 16] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
                      "children": [
                        { "name": "ownPicture", "rect": { "anchor": "stretch" }, "components": [ { "type": "RawImage", "part": [0, 0.06, 1, 0.88], "raycastTarget": false } ] },
                        { "use": "UI/Kit/Image", "name": "Rim", "anchor": "stretch", "sprite": "UI/Sprites/UI/rim", "components": [ { "type": "Image", "keepsAspect": false } ] } ] } ] },
                { "use": "UI/Kit/Image", "name": "Photo", "at": [44, 76], "size": [72, 72], "sprite": "UI/Sprites/Voting/icon_camera" },
                { "use": "UI/Kit/Label", "name": "PhotoLabel", "at": [246, 76], "size": [304, 64], "fontSize": 30, "style": "GreyText", "align": "MiddleLeft", "key": "showcaseCourse_photo", "text": "Take a picture" },
                { "use": "UI/Kit/Image", "name": "Votes", "at": [44, 0], "size": [72, 72], "sprite": "UI/Sprites/Voting/icon_vote" },
                { "use": "UI/Kit/Label", "name": "VotesLabel", "at": [246, 0], "size": [304, 64], "fontSize": 30, "style": "GreyText", "align": "MiddleLeft", "key": "showcaseCourse_votes", "text": "People vote" },
                { "use": "UI/Kit/Image", "name": "Prize", "at": [44, -76], "size": [72, 72], "sprite": "UI/Sprites/Things/trophy" },
                { "use": "UI/Kit/Label", "name": "PrizeLabel", "at": [246, -76], "size": [304, 64], "fontSize": 30, "style": "GreyText", "align": "MiddleLeft", "key": "showcaseCourse_prize", "text": "Win a prize" } ] } ] },
        { "name": "ShowcaseLockObject", "active": false, "rect": { "anchor": "top", "at": [0, -26], "size": [812, 52] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "color": "#FFDF8E" } ],
          "children": [ { "use": "UI/Kit/Label", "name": "Why", "anchor": "stretch", "margins": [32, 4, 32, 4], "fontSize": 30, "style": "DarkBrownText", "key": "showcaseLocked_label", "text": "Sell more houses to show your own here." } ] } ] } ] }
