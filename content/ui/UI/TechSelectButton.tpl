{ "use": "UI/Kit/Card", "name": "TechSelectButton", "size": [240, 268],
  "components": [ { "type": "SelectionTabScript", "button": "Base" } ],
  "change": { "Base": {
    "components": [ { "type": "Button", "targetGraphic": ".", "looks": { "pressed": "#DDDDDD", "disabled": "#EEE6DA" }, "onClick": "CMAnimUIObjectScript.PlayTappedAnimation" } ],
    "children": [
      { "name": "Ground", "rect": { "anchor": "stretch", "margins": [8, 120, 8, 8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain", "raycastTarget": false }, "RowTint" ] },
      { "use": "UI/Kit/Image", "name": "icon", "anchor": "stretch", "margins": [12, 118, 12, 6] },
      { "use": "UI/Kit/Image", "name": "lockedIcon", "anchor": "topRight", "at": [-32, -34], "size": [56, 56], "sprite": "UI/Sprites/Things/lock" },
      { "use": "UI/Kit/Image", "name": "inProgressIcon", "anchor": "topRight", "at": [-36, -38], "size": [64, 64], "sprite": "UI/Sprites/Things/hardhat" },
      { "use": "UI/Kit/Image", "name": "completedIcon", "anchor": "topRight", "at": [-36, -38], "size": [64, 64], "sprite": "UI/Sprites/Things/done" },
      { "use": "UI/Kit/Bar", "name": "styleLevel", "anchor": "topLeft", "pivot": [0, 1], "at": [-8, 6], "size": [116, 38], "change": { "ProgressBarText": { "fontSize": 26, "margins": [8, 2, 8, 2] } } },
      { "name": "Below", "rect": { "anchor": "stretchBottom", "pivot": [0.5, 0], "at": [0, 14], "size": [-24, 106] },
        "components": [ { "type": "VerticalLayout", "spacing": 2, "padding": [0, 6, 0, 4], "controlsWidth": true, "controlsHeight": true, "expandsWidth": true } ],
        "children": [
          { "use": "UI/Kit/Label", "name": "techName", "size": [216, 48], "fontSize": 32, "font": "Quicksand Heavy", "components": [ { "type": "LayoutElement", "preferredHeight": 48, "flexibleHeight": 1 } ] },
          { "use": "UI/Kit/Bar", "name": "expAmount", "size": [216, 44], "components": [ { "type": "LayoutElement", "preferredHeight": 44 } ] } ] } ] } },
  "children": [
    { "use": "UI/Kit/Badge", "name": "newColorNotification" },
    { "use": "UI/Kit/Badge", "name": "avatarNotification", "anchor": "topLeft", "at": [28, -28], "size": [72, 72] } ] }
