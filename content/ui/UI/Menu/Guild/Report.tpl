{ "use": "UI/Kit/Popup", "name": "Report", "title": "REPORT SQUAD", "key": "reportGuild_header", "panelSize": [960, 640],
  "components": [ "GuildReportUIScript" ],
  "change": { "Panel/Header": { "look": "UI/Sprites/UI/header_coral" } },
  "content": [
    { "use": "UI/Kit/Label", "name": "reportText", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -8], "size": [-64, 128], "fontSize": 40 },
    { "use": "UI/Kit/DropDown", "name": "reportGuildReasonDropdown", "anchor": "top", "at": [0, -208], "size": [640, 92] },
    { "use": "UI/Kit/ButtonCoral", "name": "reportButton", "anchor": "bottom", "at": [0, 72], "size": [400, 112], "label": "YES", "key": "yes", "onClick": "GuildReportUIScript.ReportGuild" } ] }
