{ "name": "NewsRow", "rect": { "size": [516, 152] },
  "components": [ { "type": "NewsFeedPost", "button": ".", "labelText": "LabelBackground/LabelText" }, { "type": "Image", "sprite": "UI/Sprites/UI/inset_white" }, { "type": "Button", "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent" ],
  "children": [
    { "name": "Window", "rect": { "anchor": "left", "at": [104, 0], "size": [176, 110] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "color": "#E8EEF0", "raycastTarget": false }, { "type": "Mask", "shape": "Image" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Picture", "anchor": "stretch", "components": [ { "type": "Image", "keepsAspect": false, "overflows": true } ] },
        { "use": "UI/Kit/Spinner", "name": "LoadingIcon", "size": [64, 64] } ] },
    { "use": "UI/Kit/Label", "name": "HeaderText", "anchor": "stretch", "margins": [208, 54, 20, 14], "fontSize": 30, "align": "MiddleLeft" },
    { "name": "LabelBackground", "rect": { "anchor": "bottomLeft", "pivot": [0, 0], "at": [208, 16], "size": [150, 36] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/plain_small", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "LabelText", "anchor": "stretch", "margins": [8, 2, 8, 2], "fontSize": 28, "style": "WhiteText_Outline" } ] },
    { "use": "UI/Kit/Label", "name": "DateText", "anchor": "bottomRight", "pivot": [1, 0], "at": [-20, 16], "size": [130, 36], "fontSize": 28, "align": "MiddleRight", "style": "GreyText" },
    { "name": "Highlight", "active": false, "rect": { "anchor": "stretch", "margins": [-8, -8, -8, -8] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/frame_gold", "raycastTarget": false } ] },
    { "name": "NewBanner", "active": false, "rect": { "anchor": "topLeft", "pivot": [0, 1], "at": [8, -12], "size": [96, 36] }, "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_coral", "raycastTarget": false } ],
      "children": [ { "use": "UI/Kit/Label", "name": "Text", "anchor": "stretch", "margins": [8, 1, 8, 1], "fontSize": 26, "font": "Quicksand Heavy", "style": "WhiteText", "key": "newsFeedTextNew", "text": "NEW" } ] } ] }
