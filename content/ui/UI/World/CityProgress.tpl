{ "name": "CityProgress", "rect": { "anchor": "topLeft", "pivot": [0, 1], "at": [168, -24], "size": [400, 108] },
  "components": [
    { "type": "NeighborhoodUIScript", "HUDProgressBar": "." }, { "type": "Image", "color": "#FFFFFF00" }, "Button",
    { "type": "OverworldProgressBar", "ProgressText": "Bar/Text", "DescriptionText": "City", "ProgressBarFillAmount": "Bar/Fill", "NotificationBadgeObject": "Waiting", "RewardImage": "Reward", "PanelBackground": "Bar", "ProgressButton": "." }, { "type": "UIButtonAdjustment", "uITYPE": "HUDLeft" } ],
  "children": [
    { "name": "Bar", "rect": { "anchor": "stretchBottom", "at": [0, 26], "size": [0, 44], "margins": [0, 0, 60, 0] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "raycastTarget": false }, "ImageColorHelper" ],
      "children": [
        { "name": "Well", "rect": { "anchor": "stretch", "margins": [5, 5, 5, 5] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false } ] },
        { "name": "Fill", "rect": { "anchor": "stretch", "margins": [5, 5, 5, 5] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_teal", "fill": "Horizontal", "fillAmount": 0, "raycastTarget": false } ] },
        { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [20, 4, 20, 4], "fontSize": 30, "font": "Quicksand Heavy", "style": "WhiteText_Outline" } ] },
    { "name": "Roof", "rect": { "anchor": "stretchTop", "at": [0, -39], "size": [0, 64], "margins": [-4, 0, 56, 0] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/signroof_teal", "raycastTarget": false } ] },
    { "use": "UI/Kit/Label", "name": "City", "anchor": "stretchTop", "at": [0, -35], "size": [0, 48], "margins": [24, 0, 84, 0], "fontSize": 38, "font": "Quicksand Heavy", "style": "WhiteText_Outline" },
    { "use": "UI/Kit/Image", "name": "Reward", "anchor": "bottomRight", "at": [-52, 32], "size": [88, 88], "sprite": "UI/Sprites/HUD/gift" },
    { "name": "Houses", "rect": { "anchor": "bottomLeft", "pivot": [0, 1], "at": [4, -10], "size": [10, 56] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "raycastTarget": false }, { "type": "HorizontalLayout", "spacing": 6, "padding": [12, 4, 12, 4], "alignment": "Left" }, { "type": "SizeFitter", "horizontal": "Preferred" }, { "type": "NeighborhoodProgressBarUIScript", "fadedColor": "#90A6ACB0" } ],
      "children": [ { "use": "UI/Kit/Image", "name": "houseCell", "active": false, "size": [44, 44], "sprite": "UI/Sprites/HUD/home" } ] },
    { "name": "Waiting", "active": false, "rect": { "anchor": "stretch" }, "components": [ { "type": "Animator", "controller": "UI/World/RoadWaits" } ],
      "children": [
        { "name": "Shine", "rect": { "anchor": "stretchBottom", "at": [0, 26], "size": [0, 44], "margins": [0, 0, 60, 0] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "color": "#FFFFFF00", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Sheen", "name": "Sheen" } ] },
        { "use": "UI/Kit/Badge", "name": "Badge", "at": [-88, -46], "size": [60, 60], "change": { "Base/AlertIcon": { "active": true } } } ] } ] }
