{ "name": "Backdrop", "rect": { "anchor": "stretch" },
  "components": [ { "type": "Image", "color": "#173A44B0" }, "Veil" ] }
