{ "use": "UI/Kit/RoundButton", "name": "CityFanfareButton", "size": [112, 112], "icon": "UI/Sprites/HUD/events", "onClick": "CityFanfareButtonScript.OnButtonTapped",
  "components": [ { "type": "CityFanfareButtonScript", "notification": "Badge" }, "BehindVeil" ],
  "children": [ { "use": "UI/Kit/Badge", "name": "Badge" } ] }
