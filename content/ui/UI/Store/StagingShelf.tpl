{ "name": "StagingShelf", "rect": { "size": [440, 880] },
  "components": [ "StoreStagingPanel", { "type": "HorizontalLayout", "spacing": 24, "alignment": "BottomLeft" }, { "type": "SizeFitter", "horizontal": "Preferred" } ],
  "children": [
    { "use": "UI/Store/StagingCard", "name": "offer" },
    { "name": "Sign", "ignoresLayout": true, "rect": { "anchor": "top", "at": [0, -32], "size": [400, 64] },
      "components": [ "LayoutElement", { "type": "Image", "sprite": "UI/Sprites/UI/pill_brown", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "Title", "anchor": "stretch", "margins": [32, 6, 32, 2], "fontSize": 34, "capitals": true, "style": "WhiteText" } ] } ],
  "exposes": { "title": "Sign/Title:text", "key": "Sign/Title:key", "category": "StoreStagingPanel.category" } }
