{ "use": "UI/Kit/Badge", "name": "Badge", "at": [-12, -12], "size": [40, 40],
  "change": {
    "Base/AlertIcon/Mark": { "margins": [0, 5, 0, 0], "fontSize": 30 },
    "Base/TextIcon/Text": { "margins": [4, 5, 4, 1], "fontSize": 28 } } }
