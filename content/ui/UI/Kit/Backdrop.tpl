{ "name": "Backdrop", "rect": { "anchor": "stretch" },
  "components": [ { "type": "Image", "color": "#2E5C3A80" }, "Veil" ] }
