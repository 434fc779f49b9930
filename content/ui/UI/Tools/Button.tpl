{ "use": "UI/Kit/ButtonPlain", "name": "Button", "size": [160, 56], "fontSize": 24,
  "change": { "Base/Label": { "margins": [10, 6, 10, 6] } } }
