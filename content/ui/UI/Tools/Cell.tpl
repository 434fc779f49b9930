{ "use": "UI/Kit/InputField", "name": "Cell", "size": [200, 44],
  "change": { "Text": { "margins": [10, 2, 6, 4], "components": [ { "type": "Text", "fontSize": 20 } ] },
              "Placeholder": { "margins": [10, 2, 6, 4], "components": [ { "type": "Text", "maxSize": 20 } ] } } }
