{ "name": "RankingRow", "rect": { "size": [880, 88] },
  "components": [
    { "type": "Image", "sprite": "UI/Sprites/UI/inset_white", "raycastTarget": false }, "ImageColorHelper",
    { "type": "GuildGlobalLeaderboardTabScript", "backgroundImage": ".", "backgroundColor": ".", "usernameText": null, "playerAvatar": null, "defaultSprite": "UI/Sprites/UI/inset_white", "highlightSprite": "UI/Sprites/UI/row_gold" } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "rankingImage", "anchor": "left", "at": [56, 2], "size": [76, 76], "sprite": "UI/Sprites/UI/round_white",
      "children": [ { "use": "UI/Kit/Label", "name": "rankingText", "anchor": "stretch", "margins": [6, 6, 6, 6], "fontSize": 32 } ] },
    { "use": "UI/Kit/Image", "name": "insigniaImage", "anchor": "left", "at": [140, 2], "size": [76, 76] },
    { "use": "UI/Kit/RichLabel", "name": "nameText", "anchor": "stretch", "margins": [192, 6, 340, 4], "fontSize": 36, "components": [ { "type": "Text", "wraps": false } ] },
    { "use": "UI/Kit/Image", "name": "regionImage", "anchor": "right", "at": [-300, 2], "size": [60, 40] },
    { "use": "UI/Kit/Label", "name": "pointsText", "anchor": "right", "pivot": [1, 0.5], "at": [-88, 2], "size": [164, 60], "fontSize": 36, "align": "MiddleRight" },
    { "use": "UI/Kit/Image", "name": "profitIcon", "active": false, "anchor": "right", "at": [-50, 2], "size": [56, 56], "sprite": "UI/Sprites/Misc/icon_capital" },
    { "use": "UI/Kit/Image", "name": "cloutIcon", "anchor": "right", "at": [-50, 2], "size": [68, 68], "sprite": "UI/Sprites/UI/round_white",
      "children": [ { "use": "UI/Kit/Image", "name": "Star", "anchor": "stretch", "margins": [8, 10, 8, 8], "sprite": "UI/Sprites/Voting/icon_clout" } ] } ] }
