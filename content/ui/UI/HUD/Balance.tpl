{ "use": "UI/Kit/Counter", "name": "Balance", "size": [232, 76],
  "components": [ { "type": "Button", "looks": { "disabled": "#FFFFFF" } } ] }
