{ "use": "UI/Kit/RoundButton", "name": "Landmark", "size": [112, 112],
  "components": [ { "type": "LandmarkButtonScript", "button": ".", "icon": "Base/Icon", "notification": "Badge" } ],
  "children": [ { "use": "UI/Kit/Badge", "name": "Badge" } ] }
