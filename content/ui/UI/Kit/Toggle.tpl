{ "name": "Toggle", "rect": { "size": [132, 76] },
  "components": [
    { "type": "Toggle", "targetGraphic": ".", "mark": "On", "onChange": "AudioComponent.PlaySound_Toggle" },
    "AudioComponent",
    { "type": "Image", "sprite": "UI/Sprites/UI/switch_off" } ],
  "children": [
    { "name": "Knob", "rect": { "anchor": "left", "at": [38, 1], "size": [60, 60] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_white", "raycastTarget": false } ] },
    { "name": "On", "active": false, "rect": { "anchor": "stretch" },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/switch_on", "raycastTarget": false } ],
      "children": [
        { "name": "Knob", "rect": { "anchor": "right", "at": [-38, 1], "size": [60, 60] },
          "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/round_white", "raycastTarget": false } ] } ] } ] }
