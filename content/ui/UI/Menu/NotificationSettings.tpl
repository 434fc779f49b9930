{ "use": "UI/Menu/SubPanel", "closesByTapOutside": true, "name": "NotificationSettings", "title": "REMIND ME OF", "key": "notificationSettings_header", "panelSize": [860, 860],
  "components": [ { "type": "NotificationSettingsUIScript", "menuAnimUIObject": ".", "useDefaultBackButton": true } ],
  "change": { "Panel": { "children": [
    { "use": "UI/Kit/ScrollList", "name": "list", "anchor": "stretch", "margins": [48, 32, 48, 116],
      "change": { "Viewport/Content": { "children": [
        { "name": "item", "active": false, "rect": { "size": [740, 96] },
          "components": [ "NotificationSettingToggleItemUIScript", { "type": "Image", "sprite": "UI/Sprites/UI/inset", "raycastTarget": false } ],
          "children": [
            { "use": "UI/Kit/Label", "name": "TitleText", "anchor": "stretch", "margins": [32, 8, 184, 8], "fontSize": 36, "align": "MiddleLeft" },
            { "use": "UI/Kit/Toggle", "name": "toggle", "anchor": "right", "at": [-90, 0], "onChange": "NotificationSettingToggleItemUIScript.OnToggleSelected" } ] } ] } } } ] } } }
