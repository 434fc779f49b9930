{ "name": "VotingColumn", "rect": { "anchor": "center", "size": [920, 868] },
  "components": [ { "type": "VotingColumn", "snapshots": [ "Large", "Upper", "Lower" ] } ],
  "children": [
    { "use": "UI/Showcase/VotingSnapshot", "name": "Large", "anchor": "top", "at": [0, -340], "size": [912, 640],
      "change": { "SnapshotImage": { "margins": [12, 12, 12, 12], "components": [ { "type": "RawImage", "part": [0.02, 0.03, 0.96, 0.932] } ] }, "Name": { "at": [0, 16] }, "PhotoFrame": { "margins": [-8, -8, -8, -8], "scale": 1, "components": [ { "type": "Image", "borderScale": 0.5 } ] } },
      "children": [ { "use": "UI/Kit/RoundButton", "name": "Report", "anchor": "topRight", "at": [-48, -48], "size": [72, 72], "iconSize": [44, 44], "icon": "UI/Sprites/Things/flag", "onClick": "VotingSnapshot.OnReportButtonTapped" } ] },
    { "name": "resultShare", "active": false, "rect": { "anchor": "top", "at": [0, -340], "size": [888, 616] }, "components": [ { "type": "CanvasGroup", "blocksInput": false }, { "type": "Image", "color": "#2E2118A0", "raycastTarget": false } ],
      "children": [
        { "use": "UI/Kit/Label", "name": "resultCorrectFeedback", "anchor": "center", "at": [0, 160], "size": [520, 96], "fontSize": 60, "style": "YellowText" },
        { "use": "UI/Kit/Label", "name": "resultPercentageText", "anchor": "center", "at": [0, 30], "size": [520, 168], "fontSize": 136, "style": "WhiteText_Outline" },
        { "use": "UI/Kit/Label", "name": "Agree", "anchor": "center", "at": [0, -92], "size": [480, 56], "fontSize": 36, "style": "WhiteText", "key": "votesAgree_label", "text": "like this house too" } ] },
    { "name": "resultRewards", "active": false, "rect": { "anchor": "top", "at": [0, -340], "size": [888, 616] }, "components": [ { "type": "CanvasGroup", "blocksInput": false }, { "type": "Image", "color": "#2E2118A0", "raycastTarget": false }, { "type": "VerticalLayout", "spacing": 16, "alignment": "Center" } ],
      "children": [
        { "name": "Grease", "rect": { "size": [400, 136] }, "children": [ { "use": "UI/Kit/Image", "name": "Icon", "at": [-92, 0], "size": [128, 128], "sprite": "UI/Sprites/Store Icons/icon_tears02" }, { "use": "UI/Kit/Label", "name": "VotingRewardElbowGreaseText", "at": [88, 0], "size": [200, 96], "align": "MiddleLeft", "fontSize": 68, "style": "WhiteText_Outline" } ] },
        { "name": "Clout", "rect": { "size": [400, 136] }, "children": [ { "use": "UI/Kit/Image", "name": "Icon", "at": [-92, 0], "size": [128, 128], "sprite": "UI/Sprites/Voting/icon_clout" }, { "use": "UI/Kit/Label", "name": "VotingRewardReputationText", "at": [88, 0], "size": [200, 96], "align": "MiddleLeft", "fontSize": 68, "style": "WhiteText_Outline" } ] } ] },
    { "name": "Owner", "rect": { "anchor": "top", "at": [-232, -62], "size": [400, 100] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/panel_cream", "raycastTarget": false } ] },
    { "use": "UI/Kit/Avatar", "name": "PlayerAvatar", "anchor": "top", "at": [-378, -60], "size": [104, 104] },
    { "use": "UI/Kit/Avatar", "name": "PartnerAvatar", "active": false, "anchor": "top", "at": [-78, -60], "size": [76, 76] },
    { "use": "UI/Kit/Label", "name": "UsernameText", "anchor": "top", "at": [-186, -40], "size": [248, 48], "align": "MiddleLeft", "fontSize": 38, "font": "Quicksand Heavy" },
    { "use": "UI/Kit/Label", "name": "PlaceText", "anchor": "top", "at": [-186, -78], "size": [248, 40], "align": "MiddleLeft", "fontSize": 28, "style": "GreyText" },
    { "use": "UI/Showcase/VotingSnapshot", "name": "Upper", "anchor": "top", "at": [-348, -768], "size": [216, 168], "components": [ { "type": "VotingSnapshot", "PhotoFrame": null } ], "change": { "Name": { "at": [0, 30], "size": [192, 42] }, "SnapshotImage": { "margins": [14, 15, 14, 14] } } },
    { "use": "UI/Showcase/VotingSnapshot", "name": "Lower", "anchor": "top", "at": [-124, -768], "size": [216, 168], "components": [ { "type": "VotingSnapshot", "PhotoFrame": null } ], "change": { "Name": { "at": [0, 30], "size": [192, 42] }, "SnapshotImage": { "margins": [14, 15, 14, 14] } } },
    { "use": "UI/Kit/ButtonGold", "name": "VoteButton", "anchor": "bottom", "at": [218, 100], "size": [448, 152], "key": "voteForThis_button", "label": "THIS ONE!",
      "change": { "Base/Label": { "fontSize": 52, "margins": [144, 18, 24, 10] }, "Base": { "children": [ { "use": "UI/Kit/Image", "name": "Thumb", "anchor": "left", "at": [84, 4], "size": [124, 124], "sprite": "UI/Sprites/Voting/icon_vote" } ] } } } ] }
