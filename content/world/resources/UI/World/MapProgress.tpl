{ "name": "Progress", "rect": { "size": [190, 40] },
  "components": [
    { "type": "Image", "sprite": "UI/Sprites/UI/bar_white" }, "ImageColorHelper", { "type": "Button", "looks": { "disabled": "#FFFFFF" } },
    { "type": "OverworldProgressBar", "ProgressBarFillAmount": "Fill", "NotificationBadgeObject": "Badge", "RewardImage": "Reward", "PanelBackground": ".", "ProgressButton": ".",
      "ProgressText": null, "DescriptionText": null } ],
  "children": [
    { "name": "Trough", "rect": { "anchor": "stretch" }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_back", "raycastTarget": false } ] },
    { "name": "Fill", "rect": { "anchor": "stretch", "margins": [5, 5, 5, 5] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_gold", "fill": "Horizontal", "fillAmount": 0, "raycastTarget": false } ] },
    { "use": "UI/Kit/Image", "name": "Home", "anchor": "left", "at": [-8, 4], "size": [62, 62], "sprite": "UI/Sprites/HUD/home" },
    { "use": "UI/Kit/Image", "name": "Plate", "anchor": "right", "at": [0, 0], "size": [76, 76], "sprite": "UI/Sprites/UI/round_cream" },
    { "use": "UI/Kit/Image", "name": "Reward", "anchor": "right", "at": [0, 2], "size": [46, 46], "sprite": "UI/Sprites/HUD/gift" },
    { "use": "UI/Kit/Badge", "name": "Badge", "at": [24, 8] } ] }
