{ "name": "Progress", "rect": { "size": [276, 40] },
  "components": [
    { "type": "Image", "sprite": "UI/Sprites/UI/bar_white" }, "ImageColorHelper", { "type": "Button", "looks": { "disabled": "#FFFFFF" } },
    { "type": "OverworldProgressBar", "ProgressBarFillAmount": "Fill", "NotificationBadgeObject": "Badge", "RewardImage": "Reward", "PanelBackground": ".", "ProgressButton": ".",
      "ProgressText": null, "DescriptionText": null } ],
  "children": [
    { "name": "Trough", "rect": { "anchor": "stretch", "margins": [5, 5, 5, 5] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "color": "#FFFFFFB4", "raycastTarget": false } ] },
    { "name": "Fill", "rect": { "anchor": "stretch", "margins": [5, 5, 5, 5] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_gold", "fill": "Horizontal", "fillAmount": 0, "raycastTarget": false } ] },
    { "use": "UI/Kit/Image", "name": "Home", "anchor": "left", "at": [16, 4], "size": [60, 60], "sprite": "UI/Sprites/HUD/home" },
    { "use": "UI/Kit/Image", "name": "Plate", "anchor": "right", "at": [-20, 0], "size": [60, 60], "sprite": "UI/Sprites/UI/round_cream" },
    { "use": "UI/Kit/Image", "name": "Reward", "anchor": "right", "at": [-20, 1], "size": [44, 44], "sprite": "UI/Sprites/HUD/gift" },
    { "use": "UI/Kit/Badge", "name": "Badge", "at": [24, 8], "change": { "Base/AlertIcon": { "active": true } } } ] }
