{ "use": "UI/Kit/LongDropDown", "name": "LongChoice", "size": [300, 52],
  "change": { "Caption": { "margins": [16, 6, 56, 6], "components": [ { "type": "Text", "maxSize": 22 } ] }, "Arrow": { "rect": { "at": [-32, 2], "size": [28, 28] } },
              "LongList/Rows/Viewport/Content/Item": { "rect": { "size": [280, 44] } }, "LongList/Rows/Viewport/Content/Item/Label": { "components": [ { "type": "Text", "maxSize": 22 } ] } } }
