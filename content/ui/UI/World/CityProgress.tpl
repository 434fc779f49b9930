{ "name": "CityProgress", "rect": { "anchor": "topLeft", "pivot": [0, 1], "at": [120, -8], "size": [470, 80] },
  "components": [
    { "type": "NeighborhoodUIScript", "HUDProgressBar": ".", "houses": "Houses", "house": "Houses/house", "faded": "#F0DFC4A0" }, { "type": "Image", "color": "#FFFFFF00" }, "Button",
    { "type": "OverworldProgressBar", "ProgressText": "Text", "DescriptionText": "City", "ProgressBarFillAmount": "Line/Fill", "NotificationBadgeObject": "Waiting", "RewardImage": "Reward", "PanelBackground": "Strip", "ProgressButton": "." }, { "type": "UIButtonAdjustment", "uITYPE": "HUDLeft" } ],
  "children": [
    { "name": "Houses", "rect": { "anchor": "bottomLeft", "pivot": [0, 1], "at": [30, 22], "size": [80, 66] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/strip", "raycastTarget": false }, { "type": "HorizontalLayout", "padding": [14, 4, 14, 16], "spacing": -4, "alignment": "Center" }, { "type": "SizeFitter", "horizontal": "Preferred" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "house", "active": false, "size": [46, 46], "sprite": "UI/Sprites/HUD/home" } ] },
    { "name": "Strip", "rect": { "anchor": "stretch", "margins": [0, 8, 0, 8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/strip", "raycastTarget": false }, "ImageColorHelper" ] },
    { "use": "UI/Kit/Label", "name": "City", "anchor": "stretch", "margins": [26, 24, 226, 14], "fontSize": 34, "font": "Quicksand Heavy", "align": "MiddleLeft" },
    { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [256, 24, 72, 14], "fontSize": 28, "font": "Quicksand Heavy", "align": "MiddleRight" },
    { "name": "Line", "rect": { "anchor": "stretchBottom", "at": [0, 20], "size": [0, 6], "margins": [26, 0, 72, 0] }, "components": [ { "type": "Image", "color": "#E6D3B4", "raycastTarget": false } ],
      "children": [ { "name": "Fill", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "color": "#1FB0A2", "fill": "Horizontal", "fillAmount": 0, "raycastTarget": false } ] } ] },
    { "use": "UI/Kit/Image", "name": "Reward", "anchor": "right", "at": [-38, 0], "size": [52, 52], "sprite": "UI/Sprites/HUD/gift" },
    { "name": "Waiting", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Animator", "controller": "UI/World/RoadWaits" } ],
      "children": [
        { "name": "Shine", "rect": { "anchor": "stretch", "margins": [6, 12, 6, 12] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "color": "#FFFFFF00", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Sheen", "name": "Sheen" } ] },
        { "use": "UI/HUD/HudBadge", "name": "Badge", "change": { "Base/AlertIcon": { "active": true } } } ] } ] }
