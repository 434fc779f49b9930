{ "name": "SumLine", "rect": { "size": [820, 48] },
  "children": [
    { "use": "UI/Kit/Label", "name": "Caption", "anchor": "stretch", "margins": [0, 0, 240, 0], "fontSize": 30, "align": "MiddleLeft" },
    { "use": "UI/Kit/Label", "name": "Amount", "anchor": "stretchRight", "pivot": [1, 0.5], "at": [0, 0], "size": [230, 0], "fontSize": 32, "align": "MiddleRight" } ],
  "exposes": { "caption": "Caption:text", "captionKey": "Caption:key", "fontSize": [ "Caption:fontSize", "Amount:fontSize" ] } }
