{ "name": "StagingShelf", "rect": { "size": [440, 880] },
  "components": [ "StoreStagingPanel", { "type": "HorizontalLayout", "spacing": 24, "alignment": "BottomLeft" }, { "type": "SizeFitter", "horizontal": "Preferred" } ],
  "children": [
    { "use": "UI/Store/StagingCard", "name": "offer" },
    { "use": "UI/Store/Sign", "name": "Sign", "ignoresLayout": true, "components": [ "LayoutElement" ], "anchor": "topLeft", "at": [220, -32] } ],
  "exposes": { "title": "Sign/Title:text", "key": "Sign/Title:key", "category": "StoreStagingPanel.category" } }
