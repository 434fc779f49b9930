{ "use": "UI/Kit/Card", "name": "RoomTypeButton", "size": [240, 268],
  "components": [ { "type": "RoomTypeButton", "button": "Base", "costText": "Base/costPanel/Label" } ],
  "change": { "Base": {
    "components": [ { "type": "Button", "targetGraphic": ".", "looks": { "pressed": "#DDDDDD", "disabled": "#EEE6DA" }, "onClick": "CMAnimUIObjectScript.PlayTappedAnimation" } ],
    "children": [
      { "name": "Ground", "rect": { "anchor": "stretch", "margins": [8, 128, 8, 8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, "RowTint" ] },
      { "use": "UI/Kit/Image", "name": "iconImage", "anchor": "top", "at": [0, -74], "size": [136, 136] },
      { "use": "UI/Kit/Image", "name": "lockImage", "anchor": "top", "at": [52, -112], "size": [56, 56], "sprite": "UI/Sprites/Things/lock" },
      { "use": "UI/Kit/Image", "name": "preSelected", "anchor": "top", "at": [72, -112], "size": [44, 44], "sprite": "UI/Sprites/UI/sign_check", "color": "#1FB0A2" },
      { "use": "UI/Kit/Image", "name": "inProgress", "anchor": "top", "at": [64, -112], "size": [64, 64], "sprite": "UI/Sprites/Things/hardhat" },
      { "use": "UI/Kit/Image", "name": "completed", "anchor": "top", "at": [64, -112], "size": [64, 64], "sprite": "UI/Sprites/Things/done" },
      { "use": "UI/Kit/Label", "name": "titleText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 76], "size": [-24, 48], "fontSize": 30, "font": "Quicksand Heavy" },
      { "use": "UI/Kit/Label", "name": "noteText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 20], "size": [-36, 56], "fontSize": 28, "style": "GreyText" },
      { "use": "UI/Kit/PriceTag", "name": "costPanel", "anchor": "bottom", "at": [0, 46], "size": [180, 56], "style": "WhiteText", "fontSize": 30 } ] } } }
