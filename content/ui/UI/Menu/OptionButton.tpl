{ "use": "UI/Kit/IconButton", "name": "OptionButton", "size": [556, 92], "fontSize": 34,
  "components": [ { "type": "LayoutElement", "preferredHeight": 92 } ] }
