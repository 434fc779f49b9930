{ "name": "CheckBox", "rect": { "size": [72, 72] },
  "components": [
    { "type": "Toggle", "targetGraphic": ".", "mark": "Mark", "onChange": "AudioComponent.PlaySound_Toggle" },
    "AudioComponent",
    { "type": "Image", "sprite": "UI/Sprites/UI/inset_white" } ],
  "children": [
    { "name": "Mark", "active": false, "rect": { "anchor": "stretch", "margins": [4, 4, 4, 4] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/sign_check", "color": "#2BA59A", "raycastTarget": false } ] } ] }
