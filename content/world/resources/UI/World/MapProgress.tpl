{ "name": "Progress", "rect": { "size": [250, 54] },
  "components": [
    { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark" }, "Button", "ImageColorHelper",
    { "type": "OverworldProgressBar", "ProgressBarFillAmount": "Fill", "NotificationBadgeObject": "Badge", "RewardImage": "Reward", "PanelBackground": ".", "ProgressButton": ".",
      "ProgressText": null, "DescriptionText": null } ],
  "children": [
    { "name": "Fill", "rect": { "anchor": "stretch", "margins": [6, 6, 6, 6] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_gold", "fill": "Horizontal", "fillAmount": 0, "raycastTarget": false } ] },
    { "use": "UI/Kit/Image", "name": "Reward", "anchor": "right", "at": [8, 4], "size": [76, 76], "sprite": "UI/Sprites/HUD/gift" },
    { "use": "UI/Kit/Badge", "name": "Badge" } ] }
