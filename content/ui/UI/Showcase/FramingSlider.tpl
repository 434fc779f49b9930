{ "name": "FramingSlider", "rect": { "size": [280, 136] },
  "children": [
    { "use": "UI/Kit/Label", "name": "Label", "anchor": "stretchTop", "at": [0, -28], "size": [0, 48], "fontSize": 30 },
    { "use": "UI/Kit/Slider", "name": "Slider", "anchor": "stretchBottom", "at": [0, 44], "size": [-8, 80], "components": [ { "type": "Slider", "min": -1, "max": 1 } ] } ],
  "exposes": { "key": "Label:key", "label": "Label:text" } }
