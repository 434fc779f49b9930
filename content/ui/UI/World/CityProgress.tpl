{ "name": "CityProgress", "rect": { "anchor": "topLeft", "pivot": [0, 1], "at": [136, -16], "size": [520, 88] },
  "components": [
    { "type": "NeighborhoodUIScript", "HUDProgressBar": "." }, { "type": "Image", "color": "#FFFFFF00" }, "Button",
    { "type": "OverworldProgressBar", "ProgressText": "Text", "DescriptionText": "City", "ProgressBarFillAmount": "Line/Fill", "NotificationBadgeObject": "Waiting", "RewardImage": "Reward", "PanelBackground": "Strip", "ProgressButton": "." }, { "type": "UIButtonAdjustment", "uITYPE": "HUDLeft" } ],
  "children": [
    { "name": "Strip", "rect": { "anchor": "stretch", "margins": [0, 4, 0, 4] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/strip", "raycastTarget": false }, "ImageColorHelper" ] },
    { "use": "UI/Kit/Label", "name": "City", "anchor": "stretch", "margins": [32, 28, 256, 12], "fontSize": 38, "font": "Quicksand Heavy", "align": "MiddleLeft" },
    { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [280, 28, 92, 14], "fontSize": 30, "font": "Quicksand Heavy", "align": "MiddleRight" },
    { "name": "Line", "rect": { "anchor": "stretchBottom", "at": [0, 22], "size": [0, 8], "margins": [32, 0, 92, 0] }, "components": [ { "type": "Image", "color": "#E6D3B4", "raycastTarget": false } ],
      "children": [ { "name": "Fill", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "color": "#1FB0A2", "fill": "Horizontal", "fillAmount": 0, "raycastTarget": false } ] } ] },
    { "use": "UI/Kit/Image", "name": "Reward", "anchor": "right", "at": [-48, 2], "size": [72, 72], "sprite": "UI/Sprites/HUD/gift" },
    { "name": "Waiting", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Animator", "controller": "UI/World/RoadWaits" } ],
      "children": [
        { "name": "Shine", "rect": { "anchor": "stretch", "margins": [6, 12, 6, 12] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "color": "#FFFFFF00", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Sheen", "name": "Sheen" } ] },
        { "use": "UI/Kit/Badge", "name": "Badge", "at": [-14, -14], "change": { "Base/AlertIcon": { "active": true } } } ] } ] }
