{ "use": "UI/Menu/Guild/Screen", "name": "Recruitment", "title": "WHO MAY JOIN?", "key": "guildRecruitment_header",
  "components": [ "GuildRecruitmentSettingsUIScript" ],
  "content": [
    { "name": "Rules", "rect": { "anchor": "stretchLeft", "pivot": [0, 0.5], "size": [656, 0] },
      "children": [
        { "use": "UI/Kit/Label", "name": "TypeLabel", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -8], "size": [-32, 48], "fontSize": 34, "align": "MiddleLeft", "text": "New members", "key": "guildRecruitment_type" },
        { "use": "UI/Kit/DropDown", "name": "recruitmentTypeDropdown", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -60], "size": [-16, 92] },
        { "use": "UI/Kit/Label", "name": "CityLabel", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -176], "size": [-32, 48], "fontSize": 34, "align": "MiddleLeft", "text": "Have reached", "key": "guildRecruitment_city" },
        { "use": "UI/Kit/LongDropDown", "name": "requiredCityDropdown", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -228], "size": [-16, 92] },
        { "use": "UI/Kit/Label", "name": "StandingLabel", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -344], "size": [-32, 48], "fontSize": 34, "align": "MiddleLeft", "text": "Have at least the standing", "key": "guildRecruitment_standing" },
        { "use": "UI/Kit/DropDown", "name": "requiredStandingDropdown", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -396], "size": [-16, 92],
          "change": { "List": { "rect": { "anchor": "stretchTop", "pivot": [0.5, 0], "size": [0, 100] } } } } ] },
    { "name": "About", "rect": { "anchor": "stretchRight", "pivot": [1, 0.5], "size": [656, 0] },
      "children": [
        { "use": "UI/Kit/Label", "name": "RegionLabel", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -8], "size": [-32, 48], "fontSize": 34, "align": "MiddleLeft", "text": "At home in", "key": "guildRecruitment_region" },
        { "use": "UI/Menu/Guild/RegionButton", "name": "regionButton", "anchor": "topLeft", "pivot": [0, 1], "at": [8, -60], "size": [320, 100] },
        { "use": "UI/Kit/Label", "name": "DescriptionLabel", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -176], "size": [-32, 48], "fontSize": 34, "align": "MiddleLeft", "text": "What you say about your squad", "key": "guildRecruitment_description" },
        { "use": "UI/Menu/Guild/Description", "name": "descriptionInputField", "anchor": "stretchTop", "pivot": [0.5, 1], "at": [0, -228], "size": [-16, 260], "onChange": "GuildRecruitmentSettingsUIScript.OnGuildDescriptionEdit" } ] },
    { "use": "UI/Kit/Button", "name": "guildRecruitmentSettingsConfirmButton", "anchor": "bottom", "at": [0, 84], "size": [440, 120], "label": "CONFIRM", "key": "confirm", "onClick": "GuildRecruitmentSettingsUIScript.OnConfirmButtonTapped" } ] }
