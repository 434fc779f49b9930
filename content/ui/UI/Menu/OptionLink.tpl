{ "use": "UI/Kit/ButtonPlain", "name": "OptionLink", "size": [288, 216], "fontSize": 30, "components": [ { "type": "LayoutElement", "preferredWidth": 200 } ],
  "change": {
    "Base": { "children": [ { "use": "UI/Kit/Image", "name": "Icon", "anchor": "top", "at": [0, -68], "size": [112, 112] } ] },
    "Base/Label": { "margins": [16, 22, 16, 124] } },
  "exposes": { "icon": "Base/Icon:Image.sprite" } }
