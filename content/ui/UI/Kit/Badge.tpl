{ "name": "Badge", "rect": { "anchor": "topRight", "at": [-14, -14], "size": [52, 52] },
  "components": [
    "UINotification", "CanvasGroup",
    { "type": "Animator", "controller": "UI/Kit/UIKit", "unscaled": true } ],
  "children": [
    { "name": "Base", "rect": { "anchor": "stretch" },
      "children": [
        { "name": "AlertIcon", "active": false, "rect": { "anchor": "stretch" },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_coral", "raycastTarget": false } ],
          "children": [ { "use": "UI/Kit/Label", "name": "Mark", "anchor": "stretch", "margins": [0, 6, 0, 0], "text": "!", "fontSize": 38, "font": "Quicksand Heavy", "style": "WhiteText" } ] },
        { "use": "UI/Kit/Image", "name": "HeartIcon", "active": false, "anchor": "stretch", "sprite": "UI/Sprites/Store Icons/icon_heart" },
        { "name": "TextIcon", "active": false, "rect": { "anchor": "stretch" },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_coral", "raycastTarget": false }, { "type": "SetUIText", "Text": "Text" } ],
          "children": [ { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [6, 8, 6, 2], "fontSize": 32, "font": "Quicksand Heavy", "style": "WhiteText" } ] },
        { "use": "UI/Kit/Avatar", "name": "AvatarIcon", "active": false, "anchor": "stretch" } ] } ] }
