{ "use": "UI/Kit/Card", "name": "TechSelectButton", "size": [240, 268],
  "components": [ { "type": "SelectionTabScript", "button": "Base" } ],
  "change": { "Base": {
    "components": [ { "type": "Button", "targetGraphic": ".", "looks": { "pressed": "#DDDDDD", "disabled": "#EEE6DA" }, "onClick": "CMAnimUIObjectScript.PlayTappedAnimation" } ],
    "children": [
      { "name": "Ground", "rect": { "anchor": "stretch", "margins": [8, 128, 8, 8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, "RowTint" ] },
      { "use": "UI/Kit/Image", "name": "icon", "anchor": "stretch", "margins": [12, 126, 12, 6] },
      { "use": "UI/Kit/Image", "name": "lockedIcon", "anchor": "topRight", "at": [-32, -34], "size": [56, 56], "sprite": "UI/Sprites/Things/lock" },
      { "use": "UI/Kit/Image", "name": "inProgressIcon", "anchor": "topRight", "at": [-36, -38], "size": [64, 64], "sprite": "UI/Sprites/Things/hardhat" },
      { "use": "UI/Kit/Image", "name": "completedIcon", "anchor": "topRight", "at": [-36, -38], "size": [64, 64], "sprite": "UI/Sprites/Things/done" },
      { "use": "UI/Kit/Label", "name": "techName", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 76], "size": [-28, 48], "fontSize": 30, "font": "Quicksand Heavy" },
      { "use": "UI/Kit/Bar", "name": "expAmount", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 24], "size": [-36, 44] },
      { "use": "UI/Kit/Label", "name": "categoryText", "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 26], "size": [-40, 54], "fontSize": 28, "style": "GreyText" } ] } },
  "children": [
    { "use": "UI/Kit/Badge", "name": "newColorNotification" },
    { "use": "UI/Kit/Badge", "name": "avatarNotification", "anchor": "topLeft", "at": [28, -28], "size": [72, 72] } ] }
