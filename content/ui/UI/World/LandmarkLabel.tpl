{ "name": "LandmarkLabel", "active": false, "rect": { "anchor": "stretch" },
  "components": [ { "type": "LandmarkLabel", "BackgroundImageColorHelper": "Icon/Sign/Wall", "IconImage": "Icon/Picture", "MainText": "Icon/Sign/Roof/Title", "SubText": "Icon/Sub" } ],
  "children": [
    { "name": "Icon", "rect": { "anchor": "bottomLeft", "pivot": [0.5, 0], "size": [232, 126] },
      "children": [
        { "use": "UI/World/Sign", "name": "Sign", "anchor": "stretch",
          "components": [ { "type": "Button", "targetGraphic": "Roof", "onClick": "AudioComponent.PlaySound_Select" }, "AudioComponent" ], "change": {
          "Wall": { "components": [ { "type": "ImageColorHelper", "imageColor": "COLOR_FFFFFF" } ] } } },
        { "use": "UI/Kit/Label", "name": "Sub", "anchor": "stretch", "margins": [62, 28, 16, 58], "fontSize": 30, "font": "Quicksand Heavy" },
        { "use": "UI/Kit/Image", "name": "Picture", "anchor": "bottomLeft", "at": [24, 52], "size": [84, 84] } ] } ],
  "exposes": { "title": "Icon/Sign:title", "key": "Icon/Sign:key", "icon": "Icon/Picture:Image.sprite" } }
