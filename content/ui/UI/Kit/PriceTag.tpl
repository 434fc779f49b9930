{ "use": "UI/Kit/IconText", "name": "PriceTag", "size": [200, 64], "icon": "UI/Sprites/Misc/icon_capital", "style": "WhiteText",
  "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_dark", "raycastTarget": false }, { "type": "HorizontalLayout", "padding": [18, 0, 22, 0] }, { "type": "SizeFitter", "horizontal": "Preferred" } ] }
