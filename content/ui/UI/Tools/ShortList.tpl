{ "use": "UI/Tools/PickList", "name": "ShortList", "change": { "filter": { "active": false }, "List": { "margins": [0, 0, 0, 0] } } }
