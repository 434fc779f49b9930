{ "name": "DialogPanel", "rect": { "size": [960, 400] },
  "components": [
    { "type": "Image", "sprite": "UI/Sprites/UI/panel_honey" },
    { "type": "VerticalLayout", "padding": [72, 52, 72, 148], "spacing": 28, "alignment": "Top", "controlsWidth": true, "controlsHeight": true, "expandsWidth": true },
    { "type": "SizeFitter", "vertical": "Preferred" } ] }
