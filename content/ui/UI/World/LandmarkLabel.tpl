{ "name": "LandmarkLabel", "active": false, "rect": { "anchor": "stretch" },
  "components": [ { "type": "LandmarkLabel", "BackgroundImageColorHelper": "Icon", "IconImage": "Icon/Picture", "MainText": "Icon/Main", "SubText": "Icon/Sub" } ],
  "children": [
    { "name": "Icon", "rect": { "anchor": "bottomLeft", "pivot": [0.5, 0], "size": [250, 84] },
      "components": [ { "type": "Image", "sprite": "UI/Sprites/UI/bar_white", "raycastTarget": false }, { "type": "ImageColorHelper", "imageColor": "COLOR_FFFFFF" } ],
      "children": [
        { "use": "UI/Kit/Image", "name": "Picture", "anchor": "left", "at": [42, 0], "size": [52, 52] },
        { "use": "UI/Kit/Label", "name": "Main", "anchor": "stretch", "margins": [72, 40, 14, 6], "fontSize": 24, "align": "MiddleLeft" },
        { "use": "UI/Kit/Label", "name": "Sub", "anchor": "stretch", "margins": [72, 8, 14, 40], "fontSize": 26, "align": "MiddleLeft" } ] } ],
  "exposes": { "title": "Icon/Main:text", "key": "Icon/Main:key", "icon": "Icon/Picture:Image.sprite" } }
