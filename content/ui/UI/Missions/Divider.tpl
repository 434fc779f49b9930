{ "name": "Divider", "rect": { "size": [1280, 56] },
  "components": [ "MissionDividerScript" ],
  "children": [
    { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [16, 4, 560, 8], "fontSize": 40, "font": "Quicksand Heavy", "align": "MiddleLeft" },
    { "use": "UI/Kit/Label", "name": "timer", "anchor": "stretch", "margins": [640, 4, 96, 8], "fontSize": 32, "align": "MiddleRight" },
    { "use": "UI/Kit/RoundButton", "name": "collapseButton", "active": false, "anchor": "right", "at": [-44, 0], "size": [72, 72], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_down", "iconSize": [40, 40], "onClick": "MissionMenuUIScript.CollapseExpand" } ],
  "exposes": { "title": "Title:text", "key": "Title:key" } }
