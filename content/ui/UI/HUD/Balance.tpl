{ "use": "UI/Kit/Counter", "name": "Balance", "size": [240, 76],
  "components": [ { "type": "Button", "looks": { "disabled": "#FFFFFF" } } ] }
