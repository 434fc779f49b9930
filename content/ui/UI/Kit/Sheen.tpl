{ "name": "Sheen", "rect": { "anchor": "stretch" },
  "components": [
    { "type": "Image", "raycastTarget": false }, { "type": "Mask", "shape": "Image", "showsImage": false },
    { "type": "SheenVFXAdjustment", "sheenSprit": ".", "sheenRect": "Band" },
    { "type": "Animator", "controller": "UI/Kit/Sheen", "unscaled": true } ],
  "children": [
    { "name": "Band", "rect": { "anchor": "stretch" },
      "children": [ { "name": "Light", "rect": { "anchor": "stretchCenter", "size": [120, 0] }, "components": [ { "type": "Image", "color": "#FFFFFF99", "sprite": "UI/Sprites/UI/sheen", "raycastTarget": false } ] } ] } ] }
