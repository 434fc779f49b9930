{ "name": "IconText", "rect": { "size": [240, 56] },
  "components": [ { "type": "HorizontalLayout", "alignment": "Center", "spacing": 10, "controlsWidth": true } ],
  "children": [
    { "use": "UI/Kit/Image", "name": "Icon", "size": [52, 52], "components": [ { "type": "LayoutElement", "preferredWidth": 52 } ] },
    { "use": "UI/Kit/Label", "name": "Label", "size": [100, 56] } ],
  "exposes": { "icon": "Icon:Image.sprite", "text": "Label:text", "key": "Label:key", "style": "Label:style", "fontSize": "Label:fontSize" } }
