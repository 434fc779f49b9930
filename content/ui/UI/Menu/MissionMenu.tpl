{ "use": "UI/Kit/HudMenu", "name": "MissionMenu", "title": "GOALS", "key": "goals_header", "size": [1600, 888],
  "components": [ { "type": "MissionMenuUIScript", "achievements": "Panel/Content/achievementsWindow" } ],
  "content": [
    { "use": "UI/Kit/TabLine" },
    { "use": "UI/Kit/Tab", "name": "missionsTab", "anchor": "top", "at": [-204, -44], "size": [392, 84], "label": "Missions", "key": "missions_tab", "onClick": "MissionMenuUIScript.SwitchTab(0)",
      "children": [ { "use": "UI/Kit/Badge", "name": "missionsTabNotificationIcon" } ] },
    { "use": "UI/Kit/Tab", "name": "achievementsTab", "anchor": "top", "at": [204, -44], "size": [392, 84], "label": "Achievements", "key": "achievements_tab", "onClick": "MissionMenuUIScript.SwitchTab(1)",
      "children": [ { "use": "UI/Kit/Badge", "name": "achievementsTabNotificationIcon" } ] },
    { "name": "missionsWindow", "rect": { "anchor": "stretch", "margins": [0, 0, 0, 96] },
      "children": [
        { "use": "UI/Kit/ScrollList", "name": "missionScrollRect", "anchor": "stretch",
          "content": [
            { "use": "UI/Missions/Divider", "name": "mainDivider", "title": "Your next goals", "key": "mainMissions_label" },
            { "use": "UI/Missions/Hero", "name": "firstMission" },
            { "name": "Main", "rect": { "size": [1512, 148] }, "components": [ { "type": "GridLayout", "cellSize": [1512, 148], "spacing": [16, 12], "columns": 1 }, { "type": "SizeFitter", "vertical": "Preferred" } ],
              "children": [ { "use": "UI/Missions/Mission", "name": "mainMission" } ] },
            { "use": "UI/Missions/Divider", "name": "dailyDivider", "title": "Today", "key": "dailyMissions_label" },
            { "use": "UI/Missions/CompleteAll", "name": "completeAll" },
            { "name": "Daily", "rect": { "size": [1512, 148] }, "components": [ { "type": "GridLayout", "cellSize": [1512, 148], "spacing": [16, 12], "columns": 1 }, { "type": "SizeFitter", "vertical": "Preferred" } ],
              "children": [ { "use": "UI/Missions/Mission", "name": "dailyMission" } ] },
            { "use": "UI/Missions/Divider", "name": "weeklyDivider", "title": "This week", "key": "weeklyMissions_label" },
            { "name": "Weekly", "rect": { "size": [1512, 148] }, "components": [ { "type": "GridLayout", "cellSize": [1512, 148], "spacing": [16, 12], "columns": 1 }, { "type": "SizeFitter", "vertical": "Preferred" } ],
              "children": [ { "use": "UI/Missions/Mission", "name": "weeklyMission" } ] } ] },
        { "use": "UI/Missions/Triumph", "name": "triumph" } ] },
    { "name": "achievementsWindow", "active": false, "rect": { "anchor": "stretch", "margins": [0, 0, 0, 96] }, "components": [ { "type": "AchievementListUIScript", "numCompleted": "Count/Label" } ],
      "children": [
        { "use": "UI/Kit/IconText", "name": "Count", "anchor": "topRight", "pivot": [1, 1], "at": [-8, 80], "size": [140, 64], "icon": "UI/Sprites/HUD/trophy", "fontSize": 40 },
        { "use": "UI/Kit/ScrollList", "name": "List", "anchor": "stretch",
          "content": [
            { "name": "Achievements", "rect": { "size": [1512, 232] }, "components": [ { "type": "GridLayout", "cellSize": [748, 232], "spacing": [16, 12], "columns": 2 }, { "type": "SizeFitter", "vertical": "Preferred" } ],
              "children": [ { "use": "UI/Missions/Achievement", "name": "achievement" } ] } ] } ] } ] }
