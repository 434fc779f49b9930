{ "name": "PodiumPlace", "rect": { "size": [272, 300] },
  "components": [
    { "type": "GuildGlobalLeaderboardTabScript", "backgroundImage": "Step/Plate", "backgroundColor": "Step/Plate", "usernameText": null, "playerAvatar": null, "defaultSprite": "UI/Sprites/UI/glow", "highlightSprite": "UI/Sprites/UI/glow_gold" } ],
  "children": [
    { "name": "Step", "rect": { "anchor": "stretch" },
      "children": [
        { "name": "Plate", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 42], "size": [20, 92] }, "components": [ { "type": "Image", "raycastTarget": false }, "ImageColorHelper" ],
          "children": [
            { "use": "UI/Kit/RichLabel", "name": "nameText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -4], "size": [-40, 42], "fontSize": 37, "font": "Quicksand Heavy", "align": "MiddleCenter", "components": [ { "type": "Text", "wraps": false } ] },
            { "name": "Points", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 4], "size": [-20, 40] },
              "components": [ { "type": "HorizontalLayout", "spacing": 6, "alignment": "Center", "controlsWidth": true } ],
              "children": [
                { "use": "UI/Kit/Image", "name": "regionImage", "size": [45, 30], "components": [ { "type": "LayoutElement", "preferredWidth": 45 } ] },
                { "use": "UI/Kit/Label", "name": "pointsText", "size": [100, 40], "fontSize": 36, "style": "DarkBrownText", "font": "Quicksand Heavy" },
                { "use": "UI/Kit/Image", "name": "profitIcon", "active": false, "size": [40, 40], "sprite": "UI/Sprites/Misc/icon_capital", "components": [ { "type": "LayoutElement", "preferredWidth": 40 } ] },
                { "use": "UI/Kit/Image", "name": "cloutIcon", "size": [40, 40], "sprite": "UI/Sprites/Voting/icon_clout", "components": [ { "type": "LayoutElement", "preferredWidth": 40 } ] } ] } ] } ] },
    { "use": "UI/Kit/Image", "name": "Shadow", "anchor": "top", "at": [0, -214], "size": [230, 64], "keepsAspect": false, "sprite": "UI/Sprites/UI/glow", "color": "#4A3728A0" },
    { "use": "UI/Kit/Image", "name": "Laurels", "active": false, "anchor": "top", "at": [0, -124], "size": [268, 268], "sprite": "UI/Sprites/Things/laurels" },
    { "use": "UI/Kit/Image", "name": "insigniaImage", "anchor": "top", "at": [0, -112], "size": [216, 216] },
    { "use": "UI/Kit/Image", "name": "rankingImage", "anchor": "top", "at": [92, -166], "size": [84, 84], "sprite": "UI/Sprites/UI/round_white",
      "children": [ { "use": "UI/Kit/Label", "name": "rankingText", "anchor": "stretch", "margins": [6, 6, 6, 6], "fontSize": 34 } ] } ] }
