{ "name": "Backdrop", "rect": { "anchor": "stretch" },
  "components": [ { "type": "Image", "color": "#0E3A4AC0" }, "Veil" ] }
