{ "use": "UI/Kit/Popup", "closesByTapOutside": true, "name": "NotificationSettings", "title": "REMIND ME OF", "key": "notificationSettings_header", "panelSize": [860, 860],
  "components": [ "NotificationSettingsUIScript" ],
  "content": [
    { "use": "UI/Kit/ScrollList", "name": "list", "anchor": "stretch", "margins": [12, -4, 12, 0],
      "content": [
        { "name": "item", "active": false, "rect": { "size": [740, 96] },
          "components": [ "NotificationSettingToggleItemUIScript", { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
          "children": [
            { "use": "UI/Kit/Label", "name": "TitleText", "anchor": "stretch", "margins": [32, 8, 184, 8], "fontSize": 36, "align": "MiddleLeft" },
            { "use": "UI/Kit/Toggle", "name": "toggle", "anchor": "right", "at": [-90, 0], "onChange": "NotificationSettingToggleItemUIScript.OnToggleSelected" } ] } ] } ] }
