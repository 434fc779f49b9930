{ "name": "Backdrop", "rect": { "anchor": "stretch" },
  "components": [ { "type": "Image", "color": "#7A4A2A20" }, "Veil" ] }
