{ "name": "DecorShelf", "rect": { "size": [440, 880] },
  "components": [ "StorePropShelf", { "type": "GridLayout", "cellSize": [240, 268], "spacing": [20, 0], "rows": 3, "alignment": "BottomLeft" }, { "type": "SizeFitter", "horizontal": "Preferred" } ],
  "children": [
    { "use": "UI/PropButton", "name": "propButton" },
    { "name": "Sign", "ignoresLayout": true, "rect": { "anchor": "top", "at": [0, -32], "size": [400, 64] },
      "components": [ "LayoutElement", { "type": "Image", "sprite": "UI/Sprites/UI/pill_brown", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [32, 6, 32, 2], "fontSize": 34, "capitals": true, "style": "WhiteText", "text": "Decor", "key": "prop_general_header" } ] } ] }
