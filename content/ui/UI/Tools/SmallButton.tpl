{ "use": "UI/Tools/Button", "name": "SmallButton", "size": [112, 48], "fontSize": 20 }
