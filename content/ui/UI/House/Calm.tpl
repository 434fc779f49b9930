{ "use": "UI/House/Dusk", "name": "Calm",
  "change": { "Backdrop": { "components": [ { "type": "Image", "color": "#00000000" }, { "type": "Veil", "blurs": false } ] } } }
