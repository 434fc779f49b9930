{ "name": "Divider", "rect": { "size": [1280, 64] },
  "components": [ "MissionDividerScript" ],
  "children": [
    { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [16, 14, 560, 0], "fontSize": 40, "font": "Quicksand Heavy", "align": "MiddleLeft" },
    { "use": "UI/Kit/Label", "name": "timer", "anchor": "stretch", "margins": [640, 14, 96, 0], "fontSize": 32, "align": "MiddleRight" },
    { "use": "UI/Kit/RoundButton", "name": "collapseButton", "active": false, "anchor": "right", "at": [-44, 0], "size": [72, 72], "look": "UI/Sprites/UI/round_teal", "icon": "UI/Sprites/UI/sign_down", "iconSize": [40, 40], "onClick": "MissionMenuUIScript.CollapseExpand" } ],
  "exposes": { "title": "Title:text", "key": "Title:key" } }
