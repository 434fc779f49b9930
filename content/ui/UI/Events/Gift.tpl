{ "name": "Gift", "rect": { "size": [96, 96] },
  "children": [
    { "use": "UI/Kit/Image", "name": "giftBase", "anchor": "stretch" },
    { "use": "UI/Kit/Image", "name": "giftLid", "anchor": "stretch" } ] }
