{ "name": "Backdrop", "rect": { "anchor": "stretch" },
  "components": [ { "type": "Image", "color": "#2E2118A8" }, "Veil" ] }
