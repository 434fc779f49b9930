{ "name": "DecorShelf", "rect": { "size": [440, 880] },
  "components": [ "StorePropShelf", { "type": "GridLayout", "cellSize": [240, 268], "spacing": [20, 0], "rows": 3, "alignment": "BottomLeft" }, { "type": "SizeFitter", "horizontal": "Preferred" } ],
  "children": [
    { "use": "UI/PropButton", "name": "propButton" },
    { "use": "UI/Store/Sign", "name": "Sign", "ignoresLayout": true, "components": [ "LayoutElement" ], "anchor": "top", "at": [0, -32], "title": "Decor", "key": "prop_general_header" } ] }
